namespace Veylorn;

public sealed partial class daTower
{
}
