/*
 * Holds the tower parties and chosen party numbers; towerFormIdx -1 means none.
 */
namespace Veylorn.Server;

public sealed partial class Player
{
    public int uzuFormIdx, towerFormIdx = -1;
    public List<Formation> towerForms = [];
}
