namespace Veylorn;

public sealed partial class daSupporterAbility
{
}
