namespace Veylorn;

public sealed partial class daCover
{
}
