namespace Veylorn;

public sealed partial class daAlchemy
{
}
