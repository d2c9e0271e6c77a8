namespace Veylorn;

public sealed partial class daGameInfo
{
}
