namespace Veylorn;

public sealed partial class daInteriorShop
{
}
