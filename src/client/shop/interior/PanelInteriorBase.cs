using static Veylorn.InteriorDefine;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>A tab's groups, the chosen group's pieces, and the chosen piece with its model.</summary>
public abstract class PanelInteriorBase : Component
{
    [Ui] protected Button _submitButton;
    [Ui] UIEndlessGrid _groupList, _lineupList;
    [Ui] SceneObject _nullContents, _nullInteriorNone, _nullInteriorInfo, _nullElevation, _nullRarityDeco, _switchDescriptionButton;
    [Ui] Label _descriptionLable, _sizeLable, _currentNumLable, _elevationLable;
    [Ui] Picture _interiorTexture;
    [Ui] ModelTurntable _turntable;

    protected PanelInteriorWindow _window;
    protected SceneObject _nullCommonDialog;
    protected PanelCommonDialog? _commonDialog;

    IGrouping<HeadquartersInteriorGroup, InteriorEntry>[] _groups = [];
    InteriorEntry[] _infoList = [];
    CharaModelWithRenderTexture? _viewer;
    bool _isDescriptionSelected;

    public List<InteriorEntry> Entries { get; set; } = [];
    public int Tab { get; private set; }
    public virtual bool IsDisplayDialog => _commonDialog;

    protected InteriorEntry? Selected { get; private set; }

    /// <summary>Not while the window opens or closes.</summary>
    protected bool IsActive => _window.IsOpen() && !_window.IsPlayingTween;

    public void Initialize(PanelInteriorWindow window, SceneObject dialogParent, CharaModelWithRenderTexture? viewer, List<InteriorEntry> entries)
    {
        (_window, _nullCommonDialog, _viewer, Entries) = (window, dialogParent, viewer, entries);
        if (viewer is not null && viewer.GetRenderTexture() is null)
            viewer.InitData(_interiorTexture.Width, _interiorTexture.Height);
        (_interiorTexture.Texture, _interiorTexture.Enabled) = (viewer?.GetRenderTexture(), viewer is not null);
    }

    /// <summary>Shows the lists as they were left, with what has been bought since.</summary>
    public void Open() => CreateGroupList(keepPosition: Selected is not null);

    public void ChooseTab(int tab)
    {
        if (tab == Tab)
            return;
        (Tab, Selected) = (tab, null);
        CreateGroupList(keepPosition: false);
    }

    /// <summary>Shows the same rows again, as they stand now.</summary>
    public virtual void Refresh()
    {
        if (!this || Selected is not { } entry)
            return;
        _groupList.ForceUpdateItems();
        _lineupList.ForceUpdateItems();
        DisplayInteriorInfo(entry);
    }

    protected virtual void DisplayInteriorInfo(InteriorEntry entry)
    {
        var info = entry.Info;
        _switchDescriptionButton.Active = info.text != "";
        _isDescriptionSelected &= info.text != "";
        (_nullInteriorInfo.Active, _descriptionLable.Text) = (!_isDescriptionSelected, _isDescriptionSelected ? info.text.Replace("\\n", "\n") : "");
        _sizeLable.Text = entry.Group.type switch
        {
            SetType.WallDesign or SetType.FloorDesign or SetType.FloorRug => "---",
            SetType.WallSet or SetType.WallThickSet => $"寬 {info.width}",
            _ => $"{info.height}×{info.width}",
        };
        _currentNumLable.Text = $"{RedIf(entry.ownedCount >= info.limit, entry.ownedCount)}/{info.limit}";
        _nullElevation.Active = info.IsInteriorFlag(HeadquartersInteriorInfo.InteriorFlag.InteriorOnInterior);
        _elevationLable.Text = InteriorEditManager.InteriorElevationToString(info.elevation);
        _nullRarityDeco.Active = info.rarity > LowestRarity;
    }

    protected static string RedIf(bool isRed, long number) => isRed ? $"{red}{number:N0}{end}" : $"{number:N0}";

    void CreateGroupList(bool keepPosition)
    {
        _groups = [.. Entries.Where(entry => entry.Tab == Tab && (!entry.isTimeOut || entry == Selected)).GroupBy(static entry => entry.Group).OrderBy(static group => group.Key.id)];
        (_nullContents.Active, _nullInteriorNone.Active) = (_groups.Length > 0, _groups.Length == 0);
        if (_groups.Length == 0)
            return;
        _groupList.Show<InteriorButton>(_groups.Length, (button, index) => button.SetGroupInfo(
            _groups[index].Key, _groups[index].Key == Selected?.Group, _groups[index].Any(static entry => entry.hasNew), () => OnTouchInteriorGroup(index)), keepPosition);
        CreateLineupList(Array.Find(_groups, group => group.Key == Selected?.Group) ?? _groups[0], keepPosition);
    }

    /// <summary>What ends soon stands first, what is sold out last.</summary>
    void CreateLineupList(IEnumerable<InteriorEntry> group, bool keepPosition)
    {
        _infoList = [.. group.OrderBy(static entry => entry.IsSoldOut ? 2 : entry.IsTimed ? 0 : 1).ThenBy(static entry => entry.Info.variation_id)];
        _lineupList.Show<InteriorButton>(_infoList.Length,
            (button, index) => button.SetItemInfo(_infoList[index], _infoList[index] == Selected, () => OnTouchInteriorGoods(index)), keepPosition);
        Select(Array.Find(_infoList, entry => entry == Selected) ?? _infoList[0]);
    }

    void OnTouchInteriorGroup(int index)
    {
        if (!IsActive || _groups[index].Key == Selected?.Group)
            return;
        _turntable.ResetTurning();
        CreateLineupList(_groups[index], keepPosition: false);
    }

    void OnTouchInteriorGoods(int index)
    {
        if (IsActive && _infoList[index] != Selected)
            Select(_infoList[index]);
    }

    void Select(InteriorEntry entry)
    {
        Selected = entry;
        Refresh();
        _turntable.Show(_viewer, entry.Group.type, entry.Info.group_id, entry.Info.variation_id, CharaModelWithRenderTexture.CameraType.Default);
    }

    void OnTouchChangeDescription()
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        _isDescriptionSelected = !_isDescriptionSelected;
        Refresh();
    }
}
