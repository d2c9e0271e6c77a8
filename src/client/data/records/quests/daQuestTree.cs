namespace Veylorn;

public sealed partial class daQuestTree
{
}
