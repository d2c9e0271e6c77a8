namespace Veylorn;

public sealed partial class daEventBadge
{
}
