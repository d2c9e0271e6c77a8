/*
 * Keeps the home, the interior and the quest data of the headquarters, each null until it is
 * assigned, beside an open check that answers true in every case.
 */
namespace Veylorn;

/// <summary>The player's headquarters.</summary>
public sealed partial class daHeadquarters
{
    [Unbuilt("filled when the headquarters' data comes")]
    public HeadquartersHome? home;
    [Unbuilt("filled when the headquarters' data comes")]
    public UserHeadquarterInterior? userInterior;

    [Unbuilt("filled when the headquarters' data comes")]
    public UniverseQuestData? universeQuest;

    [Unbuilt("closed while the tutorial runs")]
    public static bool IsHeadquartersOpen() => true;
}
