namespace Veylorn;

public sealed partial class daHeroicSkill
{
}
