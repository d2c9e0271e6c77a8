/*
 * Pairs server data, null until assigned, with client data that exists from construction.
 */
namespace Veylorn;

public sealed partial class daTotalWar
{
    public TotalWarData? data;
    public readonly TotalWarClientData clientData = new();
}
