namespace Veylorn;

public sealed partial class daSearchMaterial
{
}
