namespace Veylorn;

/// <summary>A raid's special card: while the raid runs, the character carries one more skill.</summary>
public sealed class SpecialCharaInfo
{
    public int cid, skill_id;
}
