namespace Veylorn;

public sealed partial class daUzu
{
}
