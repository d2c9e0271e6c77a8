namespace Veylorn;

/// <summary>The player's furniture, and how it stands in each room.</summary>
public sealed partial class UserHeadquarterInterior
{
    // By kind, the characters whose goods the player has fetched.
    int[][] _goods = [[], [], [], []];

    public int interiorMax { get; private set; }
    public UserHeadquarterInteriorInfo[]? interior { get; private set; }
    /// <summary>By room.</summary>
    public UserHeadquartersRoomSaveData[]? roomSaveData { get; private set; }

    public UserHeadquarterInteriorInfo? GetHeadquarterInteriorInfo(int id) => interior?.FirstOrDefault(owned => owned.id == id);

    public UserHeadquartersRoomSaveData? GetHeadquartersRoomSaveData(int roomId) => roomSaveData?.FirstOrDefault(room => room.room_id == roomId);

    /// <summary>The characters whose goods of that kind the player has, ascending.</summary>
    public int[] GetCharaGoods(InteriorDefine.CharaGoodsType kind) => _goods[(int)kind];

    public bool IsCharaGoodsReceived(int cid, int goodsType) => goodsType >= 0 && goodsType < _goods.Length && Array.BinarySearch(_goods[goodsType], cid) >= 0;

    public int GetCharaGoodsTotalNum(int srcCid) => _goods.Sum(kind => kind.Count(cid => DataManager.chara.getSrcOrOwnCharaId(cid) == srcCid));

    public void FromJSONDictionary(Dictionary<string, object?> data)
    {
        interiorMax = Json.ToConvertInt32(data.GetValueOrDefault("max"));
        interior = Json.ReadRows<UserHeadquarterInteriorInfo>(data, "list");
        var goods = data.GetValueOrDefault("goods") as Dictionary<string, object?>;
        _goods = [Received("tapestry"), Received("figure1"), Received("figure2"), Received("portrait1")];

        int[] Received(string kind)
        {
            var characters = Json.ToConvertArrayInt32(goods?.GetValueOrDefault(kind)) ?? [];
            Array.Sort(characters);
            return characters;
        }
    }

    public void SetHeadquartersRoomSaveData(UserHeadquartersRoomSaveData[] rooms) => roomSaveData = [.. rooms.OrderBy(room => room.room_id)];

    public void SetHeadquartersRoomSaveDataOne(UserHeadquartersRoomSaveData room) =>
        SetHeadquartersRoomSaveData([.. (roomSaveData ?? []).Where(held => held.room_id != room.room_id), room.Clone()]);

    /// <summary>After a layout was saved. A room that had no record gets one, or the next visit would furnish it anew.</summary>
    public void UpdateHeadquartersRoomSaveData(int roomId, InteriorUserData layout)
    {
        if (GetHeadquartersRoomSaveData(roomId) is { } room)
            room.data = layout;
        else
            SetHeadquartersRoomSaveDataOne(new() { room_id = roomId, data = layout });
    }
}

public sealed class UserHeadquarterInteriorInfo
{
    public int id, group_id, variation_id;
    /// <summary>How many the player owns.</summary>
    public int val;
}
