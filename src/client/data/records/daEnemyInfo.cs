namespace Veylorn;

public sealed partial class daEnemyInfo
{
}
