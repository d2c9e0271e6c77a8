namespace Veylorn;

public sealed partial class daDuelGate
{
}
