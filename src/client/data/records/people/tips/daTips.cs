namespace Veylorn;

public sealed partial class daTips
{
}
