namespace Veylorn;

public sealed partial class daCharaMotion
{
}
