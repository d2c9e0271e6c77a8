namespace Veylorn;

/// <summary>The player's headquarters.</summary>
public sealed partial class daHeadquarters
{
    [Unbuilt("filled when the room's data comes")]
    public UserHeadquarterInterior? userInterior;

    [Unbuilt("filled when the headquarters' data comes")]
    public HeadquartersHome? home;
}
