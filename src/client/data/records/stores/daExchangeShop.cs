namespace Veylorn;

public sealed partial class daExchangeShop
{
}
