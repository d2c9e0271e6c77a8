namespace Veylorn;

public sealed partial class daVarious
{
}
