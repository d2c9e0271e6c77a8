namespace Veylorn;

public sealed partial class daMap
{
}
