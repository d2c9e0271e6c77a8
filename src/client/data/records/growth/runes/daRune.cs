namespace Veylorn;

public sealed partial class daRune
{
}
