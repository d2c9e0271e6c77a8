namespace Veylorn;

public sealed partial class daVignette
{
}
