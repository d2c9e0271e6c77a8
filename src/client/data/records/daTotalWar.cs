namespace Veylorn;

public sealed partial class daTotalWar
{
    public TotalWarData? data;
}
