namespace Veylorn;

/// <summary>A treasure on a route; it stands after the chapter with the index <see cref="pre"/>.</summary>
public sealed class TreasureList
{
    public int pre;
    public TreasureType box;
}
