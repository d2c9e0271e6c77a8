namespace Veylorn;

public sealed partial class daDenjuParameter
{
}
