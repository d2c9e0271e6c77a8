namespace Veylorn;

public sealed partial class daVeylornSkill
{
}
