namespace Veylorn;

public sealed partial class daUser
{
}
