/*
 * Keeps what the player owns for the rooms: furniture, the characters' goods already fetched, and
 * the saved layout of each room. FromJSONDictionary replaces furniture and goods together, while
 * the layouts come separately through the SetHeadquartersRoomSaveData methods. Goods are held as
 * sorted arrays of character ids, one for each kind, which the lookups rely on. Layout records are
 * kept in order of room id.
 */
using static Veylorn.InteriorDefine;

namespace Veylorn;

/// <summary>The player's furniture, and how it stands in each room.</summary>
public sealed partial class UserHeadquarterInterior
{
    /// <summary>The characters whose goods of each kind the player has fetched, ascending.</summary>
    int[] tapestryCids = [], figure1Cid = [], figure2Cid = [], portrait1Cid = [];

    public int interiorMax { get; private set; }
    public UserHeadquarterInteriorInfo[]? interior { get; private set; }
    /// <summary>By room.</summary>
    public UserHeadquartersRoomSaveData[]? roomSaveData { get; private set; }

    /// <summary>
    /// Null both for a piece that is not in the list and before the list was read.
    /// </summary>
    public UserHeadquarterInteriorInfo? GetHeadquarterInteriorInfo(int id) => interior?.FirstOrDefault(owned => owned.id == id);

    public UserHeadquartersRoomSaveData? GetHeadquartersRoomSaveData(int roomId) => roomSaveData?.FirstOrDefault(room => room.room_id == roomId);

    public int[] GetCharaGoods(CharaGoodsType kind) => kind switch
    {
        CharaGoodsType.Tapestry => tapestryCids,
        CharaGoodsType.Figure1 => figure1Cid,
        CharaGoodsType.Figure2 => figure2Cid,
        CharaGoodsType.Portrait1 => portrait1Cid,
        _ => [],
    };

    /// <summary>
    /// The binary search works only because FromJSONDictionary sorts each array. An unknown kind
    /// gives an empty array and so false.
    /// </summary>
    public bool IsCharaGoodsReceived(int cid, int goodsType) => Array.BinarySearch(GetCharaGoods((CharaGoodsType)goodsType), cid) >= 0;

    /// <summary>
    /// Counts fetched goods, not characters. If one version has fetched a tapestry and a portrait
    /// and another version a tapestry, their common source id gets 3.
    /// </summary>
    public int GetCharaGoodsTotalNum(int srcCid) => GetCharaGoodsKindTotalNum([.. tapestryCids, .. figure1Cid, .. figure2Cid, .. portrait1Cid], srcCid);

    static UserHeadquartersRoomSaveData[] SortHeadquartersRoomSaveData(UserHeadquartersRoomSaveData[] rooms) => [.. rooms.OrderBy(static room => room.room_id)];

    static int GetCharaGoodsKindTotalNum(int[] characters, int srcCid) => characters.Count(cid => DataManager.chara.getSrcOrOwnCharaId(cid) == srcCid);

    /// <summary>
    /// Reads a full state, not a change: a kind missing from the data ends up empty. Room layouts
    /// are left alone.
    /// </summary>
    public void FromJSONDictionary(Dictionary<string, object?> data)
    {
        interiorMax = Json.ToConvertInt32(data.GetValueOrDefault("max"));
        interior = Json.ReadRows<UserHeadquarterInteriorInfo>(data, "list");
        var goods = data.GetValueOrDefault("goods") as Dictionary<string, object?>;
        (tapestryCids, figure1Cid, figure2Cid, portrait1Cid) = (Received("tapestry"), Received("figure1"), Received("figure2"), Received("portrait1"));

        int[] Received(string kind)
        {
            var characters = Json.ToConvertArrayInt32(goods?.GetValueOrDefault(kind)) ?? [];
            // Needed by IsCharaGoodsReceived, whose binary search would miss ids in an unsorted
            // array.
            Array.Sort(characters);
            return characters;
        }
    }

    public void SetHeadquartersRoomSaveData(UserHeadquartersRoomSaveData[] rooms) => roomSaveData = SortHeadquartersRoomSaveData(rooms);

    /// <summary>
    /// Takes out the held record of the same room before adding a copy of the new one, so a room
    /// has no second record from here; the setter then restores the order.
    /// </summary>
    public void SetHeadquartersRoomSaveDataOne(UserHeadquartersRoomSaveData room) =>
        SetHeadquartersRoomSaveData([.. (roomSaveData ?? []).Where(held => held.room_id != room.room_id), room.Clone()]);

    /// <summary>After a layout was saved. A room that had no record gets one, or the next visit would furnish it anew.</summary>
    public void UpdateHeadquartersRoomSaveData(int roomId, InteriorUserData layout)
    {
        // An existing record keeps its uid and timestamp and takes the layout object itself, so
        // later changes to that object show here. A new record gets a clone instead.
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
