namespace Veylorn;

public sealed partial class daAlchemyEvent
{
}
