namespace Veylorn;

public sealed partial class daTotalGroupExpansion
{
}
