namespace Veylorn;

public sealed partial class daNewRaid
{
}
