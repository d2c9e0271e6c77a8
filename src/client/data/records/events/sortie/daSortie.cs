namespace Veylorn;

public sealed partial class daSortie
{
}
