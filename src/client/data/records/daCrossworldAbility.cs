namespace Veylorn;

public sealed partial class daCrossworldAbility
{
}
