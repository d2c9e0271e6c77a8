namespace Veylorn;

public sealed partial class daCharacter
{
}
