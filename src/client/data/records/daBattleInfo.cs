namespace Veylorn;

public sealed partial class daBattleInfo
{
}
