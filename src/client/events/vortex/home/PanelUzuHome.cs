/*
 * Lists the vortexes open at the server's time, sorted and filtered by a saved query, with a
 * countdown, help and a window of release conditions. Initialize sets up the frame and loads the
 * background, and IsReady turns true when that is done. CreateUzuList is called afterwards, and
 * again through Reload, to build the rows. A tapped row reports back to this panel, which stores
 * the selection in DataManager.Uzu before it tells its owner.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>The list of the running vortexes. Its owner hears "OnSelectUzu" and "OnClickBack".</summary>
public sealed class PanelUzuHome : Component
{
    /// <summary>Rows stand in this order.</summary>
    public enum DispType { NewClose, New, Normal, Close }

    /// <summary>
    /// The rest assumed in CompareNumDown for a vortex without a user record; being so large, it
    /// sorts ahead of smaller rests.
    /// </summary>
    const int UnplayedLast = 9999;

    [Ui] ScrollView _scrollView;
    [Ui] Grid _grid;
    [Ui] SceneObject _nullChallengeNum, _nullCommonEdge, _nullSort, _nullBackground;
    [Ui] HomeUzuTimeLeft _timeLeft;
    [Ui] CardResourceManager _resourceManager;

    readonly List<UzuEnemyListItem> _itemList = [];
    PartyManager _partyManager;
    PanelCommonEdge _commonEdge;
    PanelWebDialog? _webDialog;
    PanelSortFilter? _sortFilter;
    UzuReleaseTargetsWindow? _releaseTargetsWindow;
    SceneObject _owner;
    int _scheduleId;

    public bool IsReady { get; private set; }
    public bool IsWebOpen => _webDialog;
    /// <summary>
    /// True while anything covers the list; SeqUzuHome then leaves the back button alone.
    /// </summary>
    public bool IsDispWindow => IsWebOpen || _sortFilter || _commonEdge.IsDispDialog || _releaseTargetsWindow is { IsShow: true };

    public void Initialize(SceneObject owner)
    {
        (_owner, _partyManager) = (owner, new());
        _commonEdge = Resources.Instantiate<PanelCommonEdge>("2D/Prefab/Common/Ver3/Panel_CommonEdge", _nullCommonEdge)!;
        PanelCommonEdgeStaticHolder.AddCommonEdge(_commonEdge);
        _commonEdge.Initialize(Object);
        _commonEdge.SetObjectActive(PanelCommonEdge.ObjectType.Sort, true);
        _commonEdge.SetObjectActive(PanelCommonEdge.ObjectType.Close, true);
        _commonEdge.SetEdgeBaseActive(false);
        _commonEdge.SetCloseButtonText("首頁");
        // The counter of challenges is made only for a player whose vortex data has been updated
        // at least once.
        if (DataManager.user.player is { uzuLastUpdateTime: > 0 } player)
            UzuChallengeNum.Create(_nullChallengeNum).Initialize(player.challengeKeyNow, DataManager.Uzu.ChallengeNumMax, null);
        StartRoutine(ServedPicture.Place("Town/Prefab", PanelUzu.BackgroundName, _nullBackground, _ => IsReady = true));
    }

    public void Reload() => CreateUzuList();

    /// <summary>
    /// Builds the rows first, so they appear even without an open schedule. In that case the
    /// countdown gets null and _scheduleId keeps its former value.
    /// </summary>
    public void CreateUzuList()
    {
        Build(_partyManager.LoadQuery(ListType.UzuEnemyList));
        var schedule = DataManager.Uzu.GetOpenedSchedule(DataManager.getServerTime());
        _timeLeft.Show(schedule?.end);
        if (schedule is null)
            return;
        _scheduleId = schedule.schedule_id;
        UzuChallengeNum.RefillFor(schedule.schedule_id, schedule.start);
    }

    /// <summary>
    /// An open vortex is New until it has a user record. A locked one is NewClose until its release
    /// conditions have been viewed, which CallOpenReleaseCondition records as 1 in the local
    /// settings.
    /// </summary>
    public static DispType GetDispType(UzuMasterData master) =>
        master.IsReleasedByChara() ? DataManager.Uzu.GetUzuUser(master.uzu_id) is null ? DispType.New : DispType.Normal
        : LocalSettings.GetInt(daUzu.GetPlayerPrefsUzuClosedNewWord(master.uzu_id)) < 1 ? DispType.NewClose : DispType.Close;

    /// <summary>
    /// Smallest rest first, so 5 comes before 12; a vortex without a record counts as 0. With equal
    /// rests the higher id comes first, because the ids are compared crosswise.
    /// </summary>
    public static int CompareNumUp(UzuMasterData a, UzuMasterData b) => (RestOf(a) ?? 0, b.uzu_id).CompareTo((RestOf(b) ?? 0, a.uzu_id));
    /// <summary>
    /// Largest rest first, so 12 comes before 5; equal rests again put the higher id first.
    /// </summary>
    public static int CompareNumDown(UzuMasterData a, UzuMasterData b) => (RestOf(b) ?? UnplayedLast, b.uzu_id).CompareTo((RestOf(a) ?? UnplayedLast, a.uzu_id));

    /// <summary>
    /// The soul pieces still missing in the current lap, or null without a user record: 30 needed
    /// and 12 held leave 18.
    /// </summary>
    static int? RestOf(UzuMasterData master) => DataManager.Uzu.GetUzuUser(master.uzu_id) is { } user ? master.GetOnCycleSoulPieceMax(user.soul_lap) - user.soul : null;

    void Build(CardQuery query)
    {
        // The old rows go before the master list is checked, so a null list leaves the panel empty
        // and the saved query untouched.
        _itemList.ForEach(item => item.Object.DestroyNow());
        _itemList.Clear();
        if (DataManager.Uzu.GetUzuMasterList(DataManager.getServerTime()) is not { } masters)
            return;
        // This list keeps the chosen vortexes where others keep homes.
        if (query.Homes.Count > 0)
            masters.RemoveAll(master => !query.Homes.Contains(master.uzu_id));
        masters.Sort(query.Order == 0 ? CompareNumUp : CompareNumDown);
        foreach (var (i, master) in masters.Index())
        {
            var item = Resources.Instantiate<UzuEnemyListItem>("2D/Prefab/Uzu/UzuEnemyListItem", _grid.Object)!;
            // The type's number leads the name and the sorted index follows: a New vortex at index
            // 4 becomes 1_004_UzuEnemyListItem.
            item.Object.Name = $"{(int)GetDispType(master):D1}_{i:D3}_UzuEnemyListItem";
            item.Initialize(Object, master, _resourceManager);
            _itemList.Add(item);
        }
        _grid.Reposition();
        _scrollView.ResetPosition();
        // Saved so that the next CreateUzuList and the sort dialog start from the same query.
        _partyManager.SaveQuery(ListType.UzuEnemyList, query);
        _commonEdge.SetSortState(query.Filters.Count + query.Homes.Count > 0);
    }

    void OnTouchSort()
    {
        if (!_sortFilter)
            _sortFilter = PanelSortFilter.Create(_nullSort, ExecFilterSort, _partyManager, ListType.UzuEnemyList);
        _sortFilter?.Open(_partyManager.LoadQuery(ListType.UzuEnemyList));
    }

    /// <summary>
    /// The query has to be read before Dismiss destroys the dialog. Cancelling leaves the rows as
    /// they are, and clearing the field makes OnTouchSort create a new dialog next time.
    /// </summary>
    void ExecFilterSort(bool ok)
    {
        if (ok && _sortFilter)
            Build(_sortFilter.GetQuery());
        _sortFilter?.Dismiss(destroy: true);
        _sortFilter = null;
    }

    void OnTouchHelp()
    {
        if (!_webDialog)
            _webDialog = this.OpenHelp(daUzu.WebURLOnlyHowToUse);
    }

    void OnTouchClose() => _owner.Send("OnClickBack", required: true);

    /// <summary>
    /// The ids are written before the message because SeqUzuHome.OnSelectUzu reads them from
    /// DataManager.Uzu. The area changes only if the vortex has data for this schedule.
    /// </summary>
    void OnClickItem(UzuMasterData master)
    {
        Sfx.Play("SE_TOUCH");
        var uzu = DataManager.Uzu;
        (uzu.MapSelectedUzuId, uzu.MapSelectedScheduleId) = (master.uzu_id, _scheduleId);
        if (master.GetMasterSchedule(_scheduleId)?.data is { } area)
            uzu.MapSelectedAreaId = area.GetAreaID();
        _owner.Send("OnSelectUzu", required: true);
    }

    /// <summary>
    /// The window is made once and reused; it must be active and filled before Open, and its
    /// callback deactivates it again. Writing 1 turns NewClose into Close at the next GetDispType
    /// call, while existing rows keep their names.
    /// </summary>
    void CallOpenReleaseCondition(UzuMasterData master)
    {
        Sfx.Play("SE_TOUCH");
        var window = _releaseTargetsWindow ??= Resources.Instantiate<UzuReleaseTargetsWindow>("2D/Prefab/Uzu/UzuReleaseTargetsWindow", Object)!;
        window.Object.Active = true;
        window.Initialize(master.release_chara_ids);
        LocalSettings.Set(daUzu.GetPlayerPrefsUzuClosedNewWord(master.uzu_id), 1);
        window.Open(() => window.Object.Active = false);
    }
}
