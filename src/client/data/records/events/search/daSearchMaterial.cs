namespace Veylorn;

/// <summary>
/// Material searches: up to three characters are away for hours and bring items back. The server performs them;
/// this store holds the areas, the running searches and the last result.
/// </summary>
public sealed partial class daSearchMaterial
{
    public enum IntervalIdType { None, Hour3, Hour8 }

    public const int SearchListNum = 3;
    public const int SearchOpenRank = 20;
    public const string AreaIconDefaultTextureName = "search_area_icon_00";

    // This area of the map opens searching before the rank does.
    const int OpeningArea = 2;

    public SearchInfo[]? explorer_info { get; private set; }
    public SearchAreaData[]? explorer_location { get; private set; }
    /// <summary>The three slots; one without a search is null.</summary>
    public SearchMaterialList?[]? explorer_list;
    public PickUpArea[]? pickup;
    public SearchLimitItemList[]? limit;

    public SearchBanner? _chara { get; set; }
    public SearchMaterialInfo? _explorerInfo { get; set; }
    /// <summary>The area chosen on the screens.</summary>
    public int curSearchAreaID { get; private set; }

    SearchMaterialList? _lastSearchData;

    IEnumerable<SearchMaterialList> Searches => (explorer_list ?? []).OfType<SearchMaterialList>();

    public static IntervalIdType GetIntervalId(int id) => id is 1 or 2 ? (IntervalIdType)id : IntervalIdType.None;

    /// <summary>Takes over one of the two tables, or both.</summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        explorer_info = Json.ReadRows<SearchInfo>(dic, "explorer_info") ?? explorer_info;
        explorer_location = Json.ReadRows<SearchAreaData>(dic, "explorer_location") ?? explorer_location;
    }

    public bool IsSearchMaterialOpen() =>
        DataManager.map.getAreaInfo(OpeningArea) is { enable: true } area && !area.isCapped()
        || DataManager.user.player?.lv >= SearchOpenRank;

    public SearchMaterialList? GetSearchList(int explorerId) => Searches.FirstOrDefault(search => search.explorer_id == explorerId);

    public bool IsValidList(int idx) => explorer_list?.ElementAtOrDefault(idx) is not null;

    /// <summary>Seconds until the slot's search ends, negative once it has.</summary>
    public int GetFinishTime(int idx) =>
        explorer_list?.ElementAtOrDefault(idx) is { } search ? search.end_time - DataManager.getServerTime() : 0;

    public int GetFinishNum() => Searches.Count(search => search.isFinish());

    public int GetFinishedCharaId() =>
        Searches.FirstOrDefault(search => search.isFinish()) is { } finished ? CharaIdOf(finished.card_idx) : -1;

    public bool IsSearchingCharacter(long cardIdx, bool isSameVerOnly) =>
        IsSearchingCharacterId(CharaIdOf(cardIdx), isSameVerOnly);

    /// <summary>Whether the character is away; a variant of it counts unless only the same one is asked for.</summary>
    public bool IsSearchingCharacterId(int charaId, bool isSameVerOnly) =>
        Searches.Select(search => CharaIdOf(search.card_idx))
            .Any(away => DataManager.chara.IsSameCharacter(away, charaId, check_src_id: !isSameVerOnly));

    public static bool IsSameCharacter(int cid1, int cid2) => DataManager.chara.IsSameCharacter(cid1, cid2, check_src_id: true);

    public SearchAreaData? GetCurrentAreaData(int areaId) => explorer_location?.FirstOrDefault(area => area.location == areaId);

    public bool CheckAreaId(int areaId) => GetCurrentAreaData(areaId)?.IsValid() ?? false;

    public int GetValidAreaNum() => explorer_location?.Count(area => area.IsValid()) ?? 0;

    public bool IsEventOpen() => explorer_location?.Any(area => area.isEventAreaOpen()) ?? false;

    public bool IsEventArea(int areaId) => GetCurrentAreaData(areaId)?.isEventArea() ?? false;

    public bool IsOpenExplorerArea(int location) => _explorerInfo?.open_locations?.Contains(location) ?? false;

    public PickUpArea? GetPickUpData(int areaId) => pickup?.FirstOrDefault(bonus => bonus.location_id == areaId);

    public PickUpArea? GetPickUpAreaInfo(int areaId) => GetPickUpData(areaId);

    public SearchInfo? GetExplorerInfo(IntervalIdType type) => explorer_info?.FirstOrDefault(info => info.IntervalId == type);

    public int GetExplorerTimeMin(IntervalIdType intervalId) => GetExplorerInfo(intervalId)?.time ?? 0;

    public int GetCurSearchLimitItemNum(int areaId, int itemId, TreasureKind type) =>
        limit?.FirstOrDefault(area => area.location_id == areaId)
            ?.list?.FirstOrDefault(item => item.id == itemId && item.type == type)?.val ?? 0;

    public void setCurAreaID(int area_id) => curSearchAreaID = area_id;

    public int getCurAreaID() => curSearchAreaID;

    public void SetLastSearchData(SearchMaterialList data) => _lastSearchData = data.Copy();

    public SearchMaterialList? GetLastSearchData() => _lastSearchData;

    static int CharaIdOf(long cardIdx) => DataManager.user.player?.GetCardIDByIndex(cardIdx) ?? -1;
}
