namespace Veylorn;

public sealed partial class daTotalFavor
{
}
