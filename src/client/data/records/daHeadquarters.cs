namespace Veylorn;

public sealed partial class daHeadquarters
{
}
