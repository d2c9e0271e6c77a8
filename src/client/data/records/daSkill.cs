namespace Veylorn;

public sealed partial class daSkill
{
}
