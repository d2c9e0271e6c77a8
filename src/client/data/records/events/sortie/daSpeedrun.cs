namespace Veylorn;

public sealed partial class daSpeedrun
{
}
