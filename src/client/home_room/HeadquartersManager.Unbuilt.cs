/*
 * Names the modes of the room scene and gives access to its instance; both methods only log.
 */
namespace Veylorn;

/// <summary>The scene of the player's room.</summary>
[Unbuilt("the scene")]
public sealed partial class HeadquartersManager : Component
{
    public enum ModeHeadquarters
    {
        /// <summary>
        /// The values count up from -1, so Normal is 0 and End is 6; a mode inserted in between
        /// shifts those after it.
        /// </summary>
        None = -1, Normal, Interior, Shop, PossessionList, Ornamental, DailyItem, End, InteriorWait, NormalWait, RoomSelect, WaitMoveRoom, CharaSelect,
        CallAPI, RoomRename, InteriorAllCleanupSelect,
    }

    public static HeadquartersManager? Instance { get; private set; }

    public void ChangeMode(ModeHeadquarters mode) => Log.Unbuilt();
    public void SetHeadquartersRank() => Log.Unbuilt();
}
