namespace Veylorn;

public sealed partial class daBookMaster
{
}
