/*
 * Drives a furniture browser from the tab down to a single piece. CreateGroupList filters and
 * groups Entries, CreateLineupList sorts the pieces of one group, and Select stores one piece,
 * redraws the rows and puts its model on the turntable. The row callbacks read the arrays and
 * _selectedInteriorInfo when they run, so UpdateGroupLineupDisplay can move the highlight without
 * building the lists again. Initialize has to run before Open, and subclasses add their own
 * details by overriding DisplayInteriorInfo.
 */
using static Veylorn.InteriorDefine;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>A tab's groups, the chosen group's pieces, and the chosen piece with its model.</summary>
public abstract class PanelInteriorBase : Component
{
    [Ui] protected Button _submitButton;
    [Ui] UIEndlessGrid _groupList;
    [Ui] InteriorLineup _lineupList;
    [Ui] SceneObject _nullContents, _nullInteriorNone, _nullInteriorInfo, _nullElevation, _nullRarityDeco, _switchDescriptionButton;
    [Ui] Label _descriptionLable, _sizeLable, _currentNumLable, _elevationLable;
    [Ui] Picture _interiorTexture;
    [Ui] ModelTurntable _turntable;

    protected PanelInteriorWindow _window;
    protected SceneObject _nullCommonDialog;
    protected PanelCommonDialog? _commonDialog;
    protected InteriorEntry? _selectedInteriorInfo;

    IGrouping<HeadquartersInteriorGroup, InteriorEntry>[] _groups = [];
    InteriorEntry[] _infoList = [];
    CharaModelWithRenderTexture? _viewer;
    bool _isDesscriptionSelected;

    public List<InteriorEntry> Entries { get; set; } = [];
    public int Tab { get; private set; }
    public virtual bool IsDisplayDialog => _commonDialog;

    /// <summary>
    /// With nothing chosen both ids are -1. The lookups by id then find no match and fall back to
    /// the first group and its first piece.
    /// </summary>
    int SelectedGroupId => _selectedInteriorInfo?.Group.id ?? -1;
    int SelectedLineupId => _selectedInteriorInfo?.Id ?? -1;

    /// <summary>Not while the window opens or closes.</summary>
    protected bool IsActive => _window.IsOpen() && !_window.IsPlayingTween;

    public void Initialize(PanelInteriorWindow window, SceneObject dialogParent, CharaModelWithRenderTexture? viewer, List<InteriorEntry> entries)
    {
        (_window, _nullCommonDialog, _viewer, Entries) = (window, dialogParent, viewer, entries);
        // Two panels can share one viewer. The first to get here has the texture made at the size
        // of its own picture, and the next finds it and leaves it alone.
        if (viewer is not null && viewer.GetRenderTexture() is null)
            viewer.InitData(_interiorTexture.Width, _interiorTexture.Height);
        (_interiorTexture.Texture, _interiorTexture.Enabled) = (viewer?.GetRenderTexture(), viewer is not null);
    }

    /// <summary>Shows the lists as they were left, with what has been bought since.</summary>
    public void Open() => CreateGroupList(keepPosition: _selectedInteriorInfo is not null);

    public void ChooseTab(int tab)
    {
        // Leaving early on the current tab keeps its choice and scroll position. A real change
        // drops the choice, so that the new tab starts at its first group.
        if (tab == Tab)
            return;
        (Tab, _selectedInteriorInfo) = (tab, null);
        _turntable.ResetTurning();
        CreateGroupList(keepPosition: false);
    }

    /// <summary>Shows the same rows again, as they stand now.</summary>
    public virtual void UpdateGroupLineupDisplay()
    {
        // Server answers and dialogs call this too, perhaps after the component is destroyed or
        // before a piece is chosen. Either way there is nothing to draw.
        if (!this || _selectedInteriorInfo is not { } entry)
            return;
        _groupList.ForceUpdateItems();
        _lineupList.Refresh();
        DisplayInteriorInfo(entry);
    }

    protected virtual void DisplayInteriorInfo(InteriorEntry entry)
    {
        var info = entry.Info;
        _switchDescriptionButton.Active = info.text != "";
        // This can only turn the description off. A piece without text brings back the info view,
        // which then stays for later pieces until the player switches again.
        _isDesscriptionSelected &= info.text != "";
        (_nullInteriorInfo.Active, _descriptionLable.Text) = (!_isDesscriptionSelected, _isDesscriptionSelected ? info.text.Replace("\\n", "\n") : "");
        _sizeLable.Text = entry.Group.type switch
        {
            SetType.WallDesign or SetType.FloorDesign or SetType.FloorRug => "---",
            SetType.WallSet or SetType.WallThickSet => $"寬 {info.width}",
            _ => $"{info.height}×{info.width}",
        };
        // The count turns red once the limit is reached, so 3 of 3 is red and 2 of 3 is not.
        _currentNumLable.Text = $"{RedIf(entry.ownedCount >= info.limit, entry.ownedCount)}/{info.limit}";
        _nullElevation.Active = info.IsInteriorFlag(HeadquartersInteriorInfo.InteriorFlag.InteriorOnInterior);
        _elevationLable.Text = InteriorEditManager.InteriorElevationToString(info.elevation);
        _nullRarityDeco.Active = info.rarity > LowestRarity;
    }

    protected static string RedIf(bool isRed, long number) => isRed ? $"{red}{number:N0}{end}" : $"{number:N0}";

    void CreateGroupList(bool keepPosition)
    {
        // Offers that have run out are left out, except the chosen one, so reopening the panel
        // doesn't take away the piece that the player was looking at.
        _groups = MakeGroupList(Entries.Where(entry => entry.Tab == Tab && (!entry.isTimeOut || entry.Id == SelectedLineupId)));
        SetNonInteriorDisplay(hideDetail: _groups.Length == 0);
        // An empty tab stops here, because the fallback to _groups[0] below needs at least one
        // group.
        if (_groups.Length == 0)
            return;
        _groupList.Show<InteriorButton>(_groups.Length, (button, index) => button.SetGroupInfo(
            _groups[index].Key, _groups[index].Key.id == SelectedGroupId, _groups[index].Any(static entry => entry.hasNew), () => OnTouchInteriorGroup(index)), keepPosition);
        CreateLineupList(Array.Find(_groups, group => group.Key.id == SelectedGroupId) ?? _groups[0], keepPosition);
    }

    static IGrouping<HeadquartersInteriorGroup, InteriorEntry>[] MakeGroupList(IEnumerable<InteriorEntry> entries) =>
        [.. entries.GroupBy(static entry => entry.Group).OrderBy(static group => group.Key.id)];

    void SetNonInteriorDisplay(bool hideDetail) => (_nullContents.Active, _nullInteriorNone.Active) = (!hideDetail, hideDetail);

    /// <summary>What ends soon stands first, what is sold out last.</summary>
    void CreateLineupList(IEnumerable<InteriorEntry> group, bool keepPosition)
    {
        // Being sold out is tested first, so a timed piece that is sold out gets 2 and goes last,
        // not 0. Pieces of equal standing follow their variation_id.
        _infoList = [.. group.OrderBy(static entry => entry.IsSoldOut ? 2 : entry.IsTimed ? 0 : 1).ThenBy(static entry => entry.Info.variation_id)];
        _lineupList.Show(_infoList,
            (button, index) => button.SetItemInfo(_infoList[index], _infoList[index].Id == SelectedLineupId, () => OnTouchInteriorGoods(index)), keepPosition);
        // GroupBy yields no empty groups, so index 0 exists. After a change of group the old id
        // isn't found and the first piece is taken.
        Select(Array.Find(_infoList, entry => entry.Id == SelectedLineupId) ?? _infoList[0]);
    }

    void OnTouchInteriorGroup(int index)
    {
        if (!IsActive || _groups[index].Key.id == SelectedGroupId)
            return;
        _turntable.ResetTurning();
        CreateLineupList(_groups[index], keepPosition: false);
    }

    void OnTouchInteriorGoods(int index)
    {
        if (IsActive && _infoList[index].Id != SelectedLineupId)
            Select(_infoList[index]);
    }

    void Select(InteriorEntry entry)
    {
        // The choice must be stored before the redraw, since the rows compare their ids with it to
        // decide which one is highlighted.
        _selectedInteriorInfo = entry;
        UpdateGroupLineupDisplay();
        _turntable.Show(_viewer, entry.Group.type, entry.Info.group_id, entry.Info.variation_id, CharaModelWithRenderTexture.CameraType.Default);
    }

    void OnTouchChangeDescription()
    {
        Sfx.Play("SE_TOUCH");
        _isDesscriptionSelected = !_isDesscriptionSelected;
        UpdateGroupLineupDisplay();
    }
}
