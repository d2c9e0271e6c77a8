namespace Veylorn;

public sealed partial class daUserRecord
{
}
