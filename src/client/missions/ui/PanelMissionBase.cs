/*
 * Holds the rows of the mission list, fills them and lays them out. BringIn switches to a kind,
 * CreateMissionList fits the rows to its missions, and OnLate places them by their current
 * heights. UpdateMissionList only raises a flag, on which OnFrame starts Rebuild once no claim or
 * entry is running. These routines share _busy, which IsEffectPlaying reads to hold off taps and
 * rebuilds. Initialize must come before BringIn, which uses the window and the resource manager.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The list of the mission window. It shows the missions of one <see cref="MissionKind"/> at a time, in rows that it uses again.</summary>
public sealed partial class PanelMissionBase : Component
{
    const float DividerHeight = 40;

    /// <summary>So much of the list's lower end lies under the mascot's balloon.</summary>
    const float HelpHeight = 76;

    /// <summary>The mission whose Go button was used last, for the quest lists to mark; -1 for none.</summary>
    public static int _selectedQuestMission = -1;

    [Ui] ScrollView _dragPanel;
    [Ui] SceneObject _uiTable, _nullDivLine, _noMissionInfo, _nullSuccessInfo, _nullClearEffect, _allGetArrow;
    [Ui] Label _txtSuccessNum, _txtKind;
    [Ui] Picture _banner;
    [Ui] Button _allGetButton;

    readonly List<MissionListItem> _missionItemList = [];
    CardResourceManager _resourceManager;
    PanelMissionWindow _parentPanel;
    MissionKind? _kind;
    MissionTab _missionTab;

    /// <summary>A claim, or the entry of new rows.</summary>
    Routine? _busy;

    bool _listUpdateFlag, _itemMoveFlag;
    float _laidHeight;
    Texture? _dummyBanner;

    public bool IsEffectPlaying => _busy is { IsDone: false };

    /// <summary>The list is scrolling to a row by itself.</summary>
    public bool IsFocusing => _itemMoveFlag;

    public void Initialize(CardResourceManager manager, PanelMissionWindow parentPanel) =>
        (_resourceManager, _parentPanel, _selectedQuestMission) = (manager, parentPanel, -1);

    public void BringIn(MissionKind kind, MissionTab tab)
    {
        (_kind, _missionTab) = (kind, tab);
        // What the former tab had under way must not go on with rows that now get other missions.
        _busy?.Stop();
        ResetList();
        LoadBanner(kind.BannerName);
        CreateMissionList();
        // The rows are placed before the scroll returns to its start. The entry comes last, since
        // it may scroll on from there to a new row.
        _dragPanel.ResetPosition();
        _busy = StartRoutine(FocusOnNewItem());
    }

    /// <summary>
    /// Leaves the rows and their missions as they are; it ends the scrolling, folds the strips and
    /// sends the mascot away.
    /// </summary>
    public void ResetList()
    {
        StopFocusOnItem();
        _missionItemList.ForEach(static row => row.CloseDetail());
        _parentPanel.DismissHelp();
    }

    /// <summary>Builds the list anew as soon as nothing else goes on.</summary>
    public void UpdateMissionList() => _listUpdateFlag = true;

    public void ShowMissionItem(int missionId)
    {
        if (_missionItemList.Find(row => row.MissionId == missionId) is { } row)
            row.ShowItem();
    }

    /// <summary>A row's details open or close; only one is open at a time.</summary>
    /// <param name="help">What the mascot says of it; empty for nothing.</param>
    public void OnSelectMission(MissionListItem item, bool open, string help)
    {
        foreach (var other in _missionItemList.Where(row => row != item))
            other.CloseDetail();
        if (open && help != "")
            _parentPanel.BringInHelp(help);
        else
            _parentPanel.DismissHelp();
        if (open)
            StartRoutine(FocusOnItem(item));
    }

    public void StopFocusOnItem()
    {
        // Both are needed: the routine may still be waiting for the row's height, or may have
        // handed over to the spring already.
        StopRoutine(nameof(FocusOnItem));
        _dragPanel.StopSpring();
    }

    /// <summary>Whether any of the row can be seen.</summary>
    public bool IsInView(MissionListItem row)
    {
        var (center, size) = _dragPanel.Panel.Clip;
        // Measured from the middle of the visible part, with Y growing upwards. In a view 400
        // high, a row of 104 with its top at 250 ends at 146, below the upper edge of 200, and is
        // seen; with its top at 310 it ends at 206 and isn't.
        var top = _uiTable.LocalY + row.Object.LocalY - center.Y;
        return top > -size.Y / 2 && top - row.Height < size.Y / 2;
    }

    /// <summary>
    /// Gives the sub_id of the step listed just before this one, and an empty text for the first.
    /// For an id that isn't listed, the last step's is given.
    /// </summary>
    public static string GetPreStartMissionName(int missionId) =>
        DataManager.missionlist.GetStartMissionList().TakeWhile(mission => mission.id != missionId).LastOrDefault()?.sub_id ?? "";

    protected override void OnFrame()
    {
        // CreateMissionList lowers the flag, so a request made during a claim is kept, and the
        // rebuild at the claim's end can settle it.
        if (_listUpdateFlag && !IsEffectPlaying)
            _busy = StartRoutine(Rebuild());
    }

    protected override void OnLate()
    {
        // Heights change through tweens and routines that send no notice, so the layout is redone
        // in every frame.
        if (_missionItemList.Count > 0)
            RepositionTable();
    }

    IEnumerator Rebuild()
    {
        _parentPanel.UpdateMission();
        // When none of the first steps is left their tab has nothing to show, so the window is
        // told and no rows are built.
        if (_kind is { Type: PanelMissionWindow.PanelType.StartMission, IsMissionOpen: false })
        {
            _parentPanel.FinishStartMission();
            yield break;
        }
        CreateMissionList();
        yield return FocusOnNewItem();
    }

    void CreateMissionList()
    {
        var (kind, store) = (_kind!, DataManager.missionlist);
        var missions = kind.Missions();
        var news = kind.News is { } type ? store.GetNewMissionList(type) : null;
        // Only missing rows are made. If one can't be made the loop ends, and the list shows fewer
        // rows than there are missions.
        while (_missionItemList.Count < missions.Count && MissionListItem.Create(_uiTable, this, _resourceManager) is { } made)
            _missionItemList.Add(made);
        foreach (var surplus in _missionItemList.Skip(missions.Count))
            surplus.Object.DestroyNow();
        // Destroyed rows test as false. They are taken out only now, since the list must not
        // change while the loop above runs over it.
        _missionItemList.RemoveAll(static row => !row);
        foreach (var (at, row) in _missionItemList.Index())
        {
            row.SetMission(missions[at], kind.StateOf(missions[at], missions));
            // Remove tells whether the mission was marked as new and takes out the mark in one
            // step. SetReady has to follow SetMission, which resets the motion.
            if (news?.Remove(missions[at].id) == true)
                row.SetReady();
        }
        var (done, all) = kind.Count(missions);
        _missionTab.SetMissionNum(done, all);
        _listUpdateFlag = false;
        _noMissionInfo.Active = missions.Count == 0;
        SetAllGetEnable(_missionItemList.Exists(static row => row.IsReceivable));
        _nullSuccessInfo.Active = kind.Type == PanelMissionWindow.PanelType.NormalMission;
        _txtSuccessNum.Text = $"{DataManager.user.player?.mission} / {store.GetTotalNormalMissionNum()}";
        // Done here as well and not left to OnLate, because BringIn resets the scroll position
        // right after.
        RepositionTable();
        _dragPanel.InvalidateBounds();
    }

    void SetAllGetEnable(bool enable) => _allGetButton.IsEnabled = _allGetArrow.Active = enable;

    /// <summary>Rows grow and shrink as they come, go and open; those below follow.</summary>
    void RepositionTable()
    {
        // Waiting missions are sorted last, so one divider is enough. With two closed rows of 104
        // before it, the rows begin at 0 and -104, the divider lies at -228 and the first waiting
        // row at -248.
        var (y, isDivided) = (0f, false);
        foreach (var row in _missionItemList)
        {
            if (!isDivided && row.Mission is RepeatMissionDigest { isWaiting: true })
            {
                (isDivided, _nullDivLine.LocalY) = (true, -y - DividerHeight / 2);
                y += DividerHeight;
            }
            row.Object.LocalY = -y;
            y += row.Height;
        }
        _nullDivLine.Active = isDivided;
        // The bounds are worked out anew only when the total height has changed, not in each frame
        // of a resting list.
        if (y != _laidHeight)
            _dragPanel.InvalidateBounds();
        _laidHeight = y;
    }

    IEnumerator FocusOnNewItem()
    {
        var fresh = _missionItemList.FindAll(static row => row.IsNewItem);
        // The row with the lowest id leads, even if it isn't the topmost: the list scrolls to it,
        // and it alone plays the sound.
        if (fresh.MinBy(static row => row.MissionId) is not { } first)
            yield break;
        yield return Wait.For(() => _parentPanel.IsPanelIn);
        fresh.ForEach(row => row.BringIn(playSE: row == first));
        yield return StartRoutine(FocusOnItem(first));
        // A row destroyed in the meantime counts as ready, or this wait would never end.
        yield return Wait.For(() => fresh.TrueForAll(static row => !row || row.IsItemReady));
    }

    /// <summary>Scrolls only as far as it takes to show the row whole, once it has its height.</summary>
    IEnumerator FocusOnItem(MissionListItem item)
    {
        _itemMoveFlag = true;
        try
        {
            yield return Wait.RealSeconds(MissionListItem.GrowSeconds);
            var (center, size) = _dragPanel.Panel.Clip;
            var top = _uiTable.LocalY + item.Object.LocalY;
            var bottom = top - item.Height - (_parentPanel.IsHelpIn && !IsLastItem(item) ? HelpHeight : 0);
            // Positive moves the list up. With a view from -200 to 200, a row from -150 to -319
            // needs 119. A row from 250 to 81 needs nothing below, but its top is 50 too high,
            // which gives -50. When a row is too tall to fit, the upper bound keeps its top in
            // view.
            var way = Math.Min(Math.Max(0, center.Y - size.Y / 2 - bottom), center.Y + size.Y / 2 - top);
            SpringPanel.Begin(_dragPanel.Object, _dragPanel.Object.LocalPosition + new Vector3(0, way, 0));
        }
        finally
        {
            _itemMoveFlag = false;
        }
    }

    bool IsLastItem(MissionListItem item) => _missionItemList is [.., var last] && last == item;

    void LoadBanner(string bannerName)
    {
        // An earlier download that is still running would otherwise put its picture over the newer
        // banner.
        StopRoutine(nameof(LoadBannerFromWeb));
        (_banner.Object.Active, _txtKind.Text) = (bannerName != "", bannerName == "" ? _kind!.TabText + "任務" : "");
        // A banner that is already shown stays, without a blank in between.
        if (bannerName == "" || _banner.Texture?.Name == bannerName)
            return;
        _banner.Texture = _dummyBanner ??= Resources.Load<Texture>("2D/Texture/Common/banner_Blank");
        // A name with a picture's file ending is downloaded; any other is looked up in the bundle.
        if (bannerName.Contains(".jpg") || bannerName.Contains(".png"))
            StartRoutine(LoadBannerFromWeb(bannerName));
        else
            _banner.LoadTextureFromBundle("Banner", bannerName, Object);
    }

    IEnumerator LoadBannerFromWeb(string fileName)
    {
        WebClient? download = null;
        DataManager.accessor.downloadFile(www => download = www, new("Resource/Banner", fileName));
        yield return Wait.For(() => download is not null);
        // The client is disposed of whether or not the download worked. After a failure the blank
        // banner stays.
        using (download)
            if (download!.getLastError() == DP_RESULT.OK)
                _banner.Texture = Texture.FromFile(fileName, download.bytes);
    }
}
