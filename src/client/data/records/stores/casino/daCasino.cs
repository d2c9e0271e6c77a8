namespace Veylorn;

public sealed partial class daCasino
{
}
