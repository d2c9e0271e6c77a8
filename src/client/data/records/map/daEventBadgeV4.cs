namespace Veylorn;

public sealed partial class daEventBadgeV4
{
}
