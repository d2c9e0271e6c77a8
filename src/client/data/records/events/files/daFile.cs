namespace Veylorn;

public sealed partial class daFile
{
}
