namespace Veylorn;

public sealed partial class daQuest
{
}
