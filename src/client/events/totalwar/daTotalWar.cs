/*
 * Keeps the total war's data: the first two sets may be null, while the client's record exists
 * from the start.
 */
namespace Veylorn;

public sealed partial class daTotalWar
{
    public TotalWarData? data;
    public TotalWarTargetData? targetdata;
    public readonly TotalWarClientData clientData = new();
}
