namespace Veylorn;

public sealed partial class daDenjuMaster
{
}
