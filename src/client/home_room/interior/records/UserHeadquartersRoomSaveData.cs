namespace Veylorn;

/// <summary>The saved layout of one room.</summary>
public sealed class UserHeadquartersRoomSaveData
{
    public int uid, room_id;
    public InteriorUserData? data;

    /// <summary>The server's time of the last save.</summary>
    public int timestamp;

    public UserHeadquartersRoomSaveData Clone() => new() { uid = uid, room_id = room_id, timestamp = timestamp, data = data?.Clone() };
}
