namespace Veylorn;

public sealed partial class daOpenSeaAreaInfo
{
}
