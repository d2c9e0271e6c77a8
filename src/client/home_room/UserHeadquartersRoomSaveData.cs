namespace Veylorn;

/// <summary>The saved layout of one room.</summary>
[Unbuilt("the layout itself")]
public sealed partial class UserHeadquartersRoomSaveData
{
    public int uid, room_id, timestamp;
}
