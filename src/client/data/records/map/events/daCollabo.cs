/*
 * Keeps the table of collaborations and finds the one that applies to a town at the current server
 * time. isCollaboTown and getRandomBGM both rest on getCurrentInfo, so look and music follow the
 * same row.
 */
namespace Veylorn;

/// <summary>Towns that look and sound different during a collaboration.</summary>
public sealed class daCollabo
{
    public CollaboInfo[]? masterData { get; private set; }

    /// <summary>
    /// An answer without this list leaves the former rows in place; only ClearMaster empties them.
    /// </summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        masterData = Json.ReadRows<CollaboInfo>(dic, "place_event_bg") ?? masterData;

    public void ClearMaster() => masterData = null;

    public bool isCollaboOpen()
    {
        var now = DataManager.getServerTime();
        return !SequenceManager.IsTutorial() && masterData?.Any(info => info.start < now && now <= info.end) == true;
    }

    public bool isCollaboTown(int areaId, int placeId) => getCurrentInfo(areaId, placeId) is not null;

    /// <summary>
    /// When several rows match, the first in the table wins.
    /// </summary>
    public CollaboInfo? getCurrentInfo(int areaId, int placeId)
    {
        var now = DataManager.getServerTime();
        return masterData?.FirstOrDefault(info =>
            info.area_id == areaId && info.place_id == placeId && info.start <= now && now <= info.end);
    }

    public void getRandomBGM(int areaId, int placeId, out string intro, out string loop)
    {
        (intro, loop) = ("", "");
        // Without a current collaboration the call is skipped and both names stay empty.
        getCurrentInfo(areaId, placeId)?.GetRandomBGM(out intro, out loop);
    }
}

public sealed class CollaboInfo : PlaceMusic
{
    public int area_id, place_id;
    public int start, end;
    public int bg;
}
