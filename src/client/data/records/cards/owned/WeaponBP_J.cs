namespace Veylorn;

/// <summary>The bonus kinds of one weapon slot as the server sends them.</summary>
public sealed class WeaponBP_J
{
    public int[]? bp_id;
}
