namespace Veylorn;

public sealed partial class daConquest
{
}
