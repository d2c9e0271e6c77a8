namespace Veylorn;

public sealed partial class daCollabo
{
}
