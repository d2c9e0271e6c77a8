namespace Veylorn;

public sealed partial class PartyManager
{
    /// <summary>Reads how the player sorts and filters each card list.</summary>
    [Unbuilt("the settings of the card lists")]
    public static void LoadAllSortFilterData() => Log.Unbuilt();
}
