namespace Veylorn;

public sealed partial class daPortal
{
}
