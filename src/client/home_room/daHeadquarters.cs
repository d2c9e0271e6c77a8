namespace Veylorn;

public sealed partial class daHeadquarters
{
    [Unbuilt("filled when the room's data comes")]
    public HeadquartersHome? home;
    [Unbuilt("filled when the room's data comes")]
    public UserHeadquarterInterior? userInterior;

    [Unbuilt("closed while the tutorial runs")]
    public static bool IsHeadquartersOpen() => true;
}
