namespace Veylorn;

public sealed partial class daGroupExpansion
{
}
