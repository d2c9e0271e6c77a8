namespace Veylorn;

public sealed partial class daTotalWar
{
}
