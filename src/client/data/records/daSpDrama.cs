namespace Veylorn;

public sealed partial class daSpDrama
{
}
