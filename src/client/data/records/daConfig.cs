namespace Veylorn;

public sealed partial class daConfig
{
}
