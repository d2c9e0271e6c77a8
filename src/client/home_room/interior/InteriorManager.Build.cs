using static Veylorn.AssetBundleManager;
using static Veylorn.HeadquartersInteriorLoader;
using static Veylorn.InteriorUserData;

namespace Veylorn;

// From a layout to the room, and back.
public sealed partial class InteriorManager
{
    /// <summary>One bundle of the room: its piece can be made when it has come.</summary>
    sealed class InteriorLoadWaitObject
    {
        public Func<InteriorObject?>? _callback;
    }

    InteriorUserData _layout = new();
    List<InteriorLoadWaitObject>? _loads;

    /// <summary>The last build has left something out, and the player has not been told.</summary>
    public bool IsLoadErrorDialog { get; private set; }

    static UserHeadquarterInterior Saved => DataManager.headquarters.userInterior;

    /// <summary>Asked ahead, the furniture is under way while the room's own model is.</summary>
    public IEnumerator RequestAllInterior(int roomNo)
    {
        (IsRoomComplete, IsLoadErrorDialog) = (false, false);
        yield return ResetIfStale(roomNo);
        NowRoomNo = roomNo;
        _layout = LayoutOf(roomNo);
        (_nowRoomName, CustomRoomCharaList) = (_layout.GetRoomName(), _layout.GetRoomChara());
        _loads = RequestBundles(_layout);
    }

    public IEnumerator CreateAllInterior(int roomNo)
    {
        if (_loads is null)
            yield return RequestAllInterior(roomNo);
        // Bundles come in any order, but what carries a piece must stand before it.
        var followUps = new List<Routine>();
        foreach (var request in _loads!)
        {
            while (request._callback is null)
                yield return null;
            if (request._callback() is { } piece)
                followUps.Add(StartRoutine(piece.GoodsGimmickBundleLoadStart()));
            else
                IsLoadErrorDialog = true;
        }
        while (!followUps.TrueForAll(static load => load.IsDone))
            yield return null;
        _loads = null;
        InteriorEditManager.Instance?.StartRoomUserData = _layout.ToJson();
        IsRoomComplete = RoomInteriorFloor && RoomInteriorWallC;
    }

    /// <summary>The room as it stands.</summary>
    public InteriorUserData CreateInteriorUserData()
    {
        var layout = new InteriorUserData();
        foreach (var piece in _interiorList)
            piece.Entry.UpdateGimmickSaveData();
        layout.SetInteriorDataList(_interiorList.Select(static piece => piece.Entry.Clone()));
        layout.SetRoomNo(NowRoomNo);
        layout.SetRoomName(GetRoomName());
        layout.SetRoomChara(CustomRoomCharaList);
        return layout;
    }

    public IEnumerator InteriorLoadErrorDialog()
    {
        if (!IsLoadErrorDialog)
            yield break;
        yield return InteriorEditManager.MessageDialog("放置於禁止設置區域的室內裝飾品\n已由系統自動撤離");
        IsLoadErrorDialog = false;
    }

    static IEnumerator ResetIfStale(int roomNo)
    {
        if (Saved.GetHeadquartersRoomSaveData(roomNo) is not { timestamp: >= 1 } room || room.timestamp >= DataManager.config.interior_allocation_reset)
            yield break;
        var isAnswered = false;
        DataManager.accessor.ResetHeadquartersInterior(_ => isAnswered = true, roomNo);
        while (!isAnswered)
            yield return null;
    }

    /// <summary>A copy, so that the record keeps what the server has while the player moves things.</summary>
    static InteriorUserData LayoutOf(int roomNo)
    {
        if (Saved.GetHeadquartersRoomSaveData(roomNo)?.data is { } saved && saved.IsValidData() && saved.GetInteriorFloor() is not null && saved.GetInteriorWall() is not null)
            return saved.Clone();
        var plain = new InteriorUserData();
        plain.SetDefaultData();
        DataManager.headquarters.UpdateInteriorRequest = true;
        return plain;
    }

    List<InteriorLoadWaitObject> RequestBundles(InteriorUserData layout)
    {
        var requests = new List<InteriorLoadWaitObject>();
        var (wall, floor) = (layout.GetInteriorWall()!, layout.GetInteriorFloor()!);
        HeadquartersWallFloorLoadRequest(wall.gid, wall.id, floor.gid, floor.id,
            Part(InteriorPlace.LeftWall, wall), Part(InteriorPlace.RightWall, wall), Part(InteriorPlace.CenterWall, wall), Part(InteriorPlace.Floor, floor));
        if (layout.GetInteriorRug() is { } rug && RowOf(rug) is { } rugRow)
            HeadquartersRugLoadRequest(rug.gid, rug.id, Later((_, asset) => subFinishLoadFloorWall(InteriorPlace.Rug, asset, rugRow, rug)));
        foreach (var entry in layout.Entries.Where(static entry => entry.pl is not (InteriorPlace.Floor or InteriorPlace.Wall or InteriorPlace.Rug)))
            if (RowOf(entry) is { } row)
                HeadquartersInteriorLoadRequest(entry.gid, entry.id, Later((ids, asset) => FinishLoadInteriorData(ids, asset, row, entry)));
        return requests;

        Loaded Later(Func<(int Group, int Variation), AssetInfo, InteriorObject?> make)
        {
            var request = new InteriorLoadWaitObject();
            requests.Add(request);
            return (ids, asset) => request._callback = () => make(ids, asset);
        }

        // A floor that the table has forgotten looks plain and keeps its entry: without one the whole layout would count for nothing.
        Loaded Part(InteriorPlace place, InteriorUserDataInterior entry) => Later((ids, asset) => subFinishLoadFloorWall(place, asset,
            DataManager.headquartersInterior.GetInterior(ids.Group, ids.Variation) ?? DataManager.headquartersInterior.GetInterior(PlainFloor, 1), entry));
    }

    HeadquartersInteriorInfo? RowOf(InteriorUserDataInterior entry)
    {
        if (DataManager.headquartersInterior.GetInterior(entry.gid, entry.id) is { } row)
            return row;
        DebugUtils.LogError($"MasterData is null. group_id:{entry.gid} id:{entry.id}");
        IsLoadErrorDialog = true;
        return null;
    }
}
