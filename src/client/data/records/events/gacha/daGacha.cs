namespace Veylorn;

public sealed partial class daGacha
{
}
