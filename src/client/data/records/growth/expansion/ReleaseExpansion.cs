namespace Veylorn;

/// <summary>How far an expansion of a card is released.</summary>
public sealed class ReleaseExpansion
{
    public int id;

    /// <summary>The highest released level, counted from 0.</summary>
    public int lv_idx;
}
