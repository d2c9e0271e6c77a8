namespace Veylorn;

public sealed partial class daInteriorInfo
{
}
