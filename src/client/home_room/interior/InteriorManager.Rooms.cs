using static Veylorn.InteriorDefine;

namespace Veylorn;

// What other screens ask about the four rooms.
public sealed partial class InteriorManager
{
    string _nowRoomName = "";

    public static string GetDefaultRoomName(int roomNo) => roomNo == MainRoom ? "主要大廳" : $"自訂房間{roomNo - 1}".ToZenkaku()!;
    public static string GetCustomRoomTextureName(int roomNo) => $"RoomIcon_{roomNo:D2}";

    public string GetRoomName() => _nowRoomName.Length > 0 ? _nowRoomName : GetDefaultRoomName(NowRoomNo);

    public static string GetRoomName(int roomNo) =>
        Instance is { } room && room.NowRoomNo == roomNo ? room.GetRoomName()
        : Saved.GetHeadquartersRoomSaveData(roomNo)?.data?.GetRoomName() is { Length: > 0 } name ? name : GetDefaultRoomName(roomNo);

    /// <summary>The server hears of it with the layout.</summary>
    public void SetRoomName(string name) => _nowRoomName = name;

    /// <summary>How many of a piece stand in all rooms together.</summary>
    public int GetInteriorSetNum(SetType setType, int groupId, int variationId) =>
        (Saved.roomSaveData ?? []).Select(static room => room.room_id).Append(NowRoomNo).Distinct()
        .Sum(roomNo => Math.Max(0, GetInteriorSetNumByRoom(setType, groupId, variationId, roomNo)));

    /// <summary>-1 for another room that was never saved.</summary>
    public int GetInteriorSetNumByRoom(SetType setType, int groupId, int variationId, int roomNo) => roomNo == NowRoomNo
        ? InteriorUserData.Count(_interiorList.Select(static piece => piece.Entry), setType, groupId, variationId)
        : Saved.GetHeadquartersRoomSaveData(roomNo)?.data?.GetInteriorSetNum(setType, groupId, variationId) ?? -1;
}
