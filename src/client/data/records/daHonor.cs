namespace Veylorn;

public sealed partial class daHonor
{
}
