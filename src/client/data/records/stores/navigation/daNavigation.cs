namespace Veylorn;

public sealed partial class daNavigation
{
}
