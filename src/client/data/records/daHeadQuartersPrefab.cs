namespace Veylorn;

public sealed partial class daHeadQuartersPrefab
{
}
