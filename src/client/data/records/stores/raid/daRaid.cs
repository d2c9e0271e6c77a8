namespace Veylorn;

public sealed partial class daRaid
{
}
