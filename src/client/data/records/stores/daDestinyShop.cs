namespace Veylorn;

public sealed partial class daDestinyShop
{
}
