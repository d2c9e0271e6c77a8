namespace Veylorn;

public sealed partial class daSound
{
}
