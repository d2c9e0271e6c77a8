namespace Veylorn;

public sealed partial class daItem
{
}
