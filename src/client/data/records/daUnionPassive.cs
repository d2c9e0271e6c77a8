namespace Veylorn;

public sealed partial class daUnionPassive
{
}
