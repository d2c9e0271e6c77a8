namespace Veylorn;

public sealed partial class daShopItem
{
}
