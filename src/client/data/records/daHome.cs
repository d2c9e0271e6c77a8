namespace Veylorn;

public sealed partial class daHome
{
}
