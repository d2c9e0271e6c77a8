namespace Veylorn;

public sealed partial class daWeapon
{
}
