namespace Veylorn;

public sealed partial class daExtraAbility
{
}
