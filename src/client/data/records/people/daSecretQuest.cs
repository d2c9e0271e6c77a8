namespace Veylorn;

public sealed partial class daSecretQuest
{
}
