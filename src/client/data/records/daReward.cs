namespace Veylorn;

public sealed partial class daReward
{
}
