namespace Veylorn;

public sealed partial class daAdreward
{
}
