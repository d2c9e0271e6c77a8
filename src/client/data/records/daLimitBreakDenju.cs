namespace Veylorn;

public sealed partial class daLimitBreakDenju
{
}
