namespace Veylorn;

public sealed partial class daRandomDropBox
{
}
