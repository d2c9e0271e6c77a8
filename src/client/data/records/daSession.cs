namespace Veylorn;

public sealed partial class daSession
{
}
