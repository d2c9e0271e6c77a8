namespace Veylorn;

public sealed partial class daQuestRouteV4
{
}
