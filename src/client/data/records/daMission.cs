namespace Veylorn;

public sealed partial class daMission
{
}
