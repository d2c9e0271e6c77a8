namespace Veylorn;

/// <summary>A campaign that multiplies the experience which the listed characters gain by compose.</summary>
public sealed class CharaExpUpInfo
{
    public int id, start, end;
    public float exp_rate;
    public int[]? cids;
}
