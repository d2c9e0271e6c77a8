namespace Veylorn;

public sealed partial class daSympathyAbility
{
}
