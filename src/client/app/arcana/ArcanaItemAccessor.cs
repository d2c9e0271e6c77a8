namespace Veylorn;

/// <summary>The player's materials, as they were when the lists were built.</summary>
public sealed partial class ArcanaItemAccessor
{
    [Unbuilt("the lists of the player's materials")]
    public void CreateAllItemList() => Log.Unbuilt();

    [Unbuilt("the lists of the player's materials")]
    public ArcanaItem? GetWeaponEvolve(int itemId)
    {
        Log.Unbuilt();
        return null;
    }

    [Unbuilt("the lists of the player's materials")]
    public ArcanaItem? GetArcanaItem(int itemId)
    {
        Log.Unbuilt();
        return null;
    }

    /// <summary>The player's materials of a kind.</summary>
    [Unbuilt("the lists of the player's materials")]
    public ArcanaItem[]? GetArcanaItemList(CardType cardType) => null;
}
