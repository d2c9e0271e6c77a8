namespace Veylorn;

public sealed partial class daQuestRoute
{
}
