namespace Veylorn;

/// <summary>How much a character likes the player; its variants share it.</summary>
public sealed class CharaFavorParameter
{
    public int src_cid;
    public int val;
    /// <summary>The level as the server says; 0 when it leaves that to the points.</summary>
    public int lv;
}
