namespace Veylorn;

public sealed partial class daEventAreaInfo
{
}
