/*
 * Keeps the player's points and the highest floors of the normal and the hard tower apart. The
 * getters choose by type and answer 0 or false for a value outside the enum.
 */
namespace Veylorn;

/// <summary>The player's progress in the tower.</summary>
[Unbuilt("all but the highest floors and the parties")]
public sealed partial class TowerPlayerInfo
{
    public long point;
    public int max_floor, max_ex_floor;
    public bool cleared, ex_cleared;

    public int GetMaxFloor(daTower.TowerType type) => type switch
    {
        daTower.TowerType.Normal => max_floor,
        daTower.TowerType.Hard => max_ex_floor,
        _ => 0,
    };

    public bool IsCleared(daTower.TowerType type) => type switch
    {
        daTower.TowerType.Normal => cleared,
        daTower.TowerType.Hard => ex_cleared,
        _ => false,
    };

    /// <summary>
    /// Gives null for every index, so callers need a way on without a party.
    /// </summary>
    public PartyForm? GetPartyForm(int index)
    {
        Log.Unbuilt();
        return null;
    }
}
