namespace Veylorn;

public sealed partial class daBattle
{
}
