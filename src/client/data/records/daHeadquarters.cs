/*
 * Holds the room's interior, null until assigned, so readers must check.
 */
namespace Veylorn;

public sealed partial class daHeadquarters
{
    [Unbuilt("filled when the room's data comes")]
    public UserHeadquarterInterior? userInterior;
}
