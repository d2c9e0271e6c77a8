/*
 * Keeps the filter that a character page applies and the drums on which it is picked. Initialize
 * builds the entries, and BringFilterPanel creates the drums on first use. A pick goes through
 * SelectFilter or SelectFilterSub to ChangeFilterCall, which stores it and calls the page back.
 * The page then asks Admits about each character.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>Narrows the characters to one place, voice or illustrator. The last two have drums of their own, which open beside the main one.</summary>
public sealed class PanelArcanaScenarioFilter : Component
{
    /// <summary>
    /// The order matters: the values index the fixed texts, and comparisons with CV and Home split
    /// the types into groups.
    /// </summary>
    public enum FilterType { All, Home, CV, Illust }

    public const string DrumTemplate = "2D/Prefab/Option/Ver3/Panel_ScenarioDrum", ItemTemplate = "2D/Prefab/Party/DrumRollItem_Short";

    /// <summary>By <see cref="FilterType"/>. On the drum the places stand for the second.</summary>
    static readonly string[] _extraFilterTexts = ["全部", "角色", "依聲優", "依繪師"];

    [Ui] Label _txtSortType;
    [Ui] SceneObject _nullSortDrum;

    string[] _filterList = [], _cvList = [], _illustList = [];
    DrumRoll? _filterSelectRoll, _cvFilterDrum, _illustFilterDrum;
    int _filterIdx, _cvFilterIdx, _illustFilterIdx;
    bool _isSubFilterListIn;
    Action _changed;

    public bool IsShowDrumRolls => _filterSelectRoll?.IsShow() == true;

    public void Initialize(IEnumerable<string> places, List<charaParameter> everyone, Action changed)
    {
        // With three places the entries are 0 for all, 1 to 3 for the places, 4 for voices and 5
        // for illustrators.
        _filterList = [_extraFilterTexts[(int)FilterType.All], .. places, .. _extraFilterTexts[(int)FilterType.CV..]];
        (_cvList, _illustList, _changed) = (NamesOf(static chara => chara.voice_artist), NamesOf(static chara => chara.illustrator), changed);

        // Empty names are dropped, so a character without a credit adds no blank entry to the
        // drum.
        string[] NamesOf(Func<charaParameter, string> maker) =>
            [.. everyone.Select(maker).Where(static name => name.Length > 0).Distinct().Order(StringComparer.Create(CultureInfo.CurrentCulture, ignoreCase: false))];
    }

    public FilterType GetFilterType() => TypeOf(_filterIdx);

    public string GetFilterValue() => GetFilterType() switch
    {
        FilterType.CV => _cvList.ElementAtOrDefault(_cvFilterIdx),
        FilterType.Illust => _illustList.ElementAtOrDefault(_illustFilterIdx),
        _ => _filterList[_filterIdx],
    } ?? "";

    /// <param name="place">The entry under which the page counts that character.</param>
    public bool Admits(charaParameter chara, string place) => GetFilterType() switch
    {
        FilterType.All => true,
        FilterType.Home => place == GetFilterValue(),
        FilterType.CV => chara.voice_artist == GetFilterValue(),
        _ => chara.illustrator == GetFilterValue(),
    };

    /// <summary>
    /// The type is found by the entry's text, not its position. A text that is not among the fixed
    /// ones gives -1 and counts as a place, so no place may bear the name of another type.
    /// </summary>
    FilterType TypeOf(int entry) => Array.IndexOf(_extraFilterTexts, _filterList[entry]) is >= 0 and var type ? (FilterType)type : FilterType.Home;

    public void BringFilterPanel()
    {
        // Closing only dismisses the drums without destroying them, so they are built once and
        // brought in again at the applied entry.
        if (!_filterSelectRoll)
        {
            var drums = Templates.Create(DrumTemplate, _nullSortDrum)!;
            _filterSelectRoll = Fill(drums, "Null_SortListMain", _filterList, SelectFilter);
            _cvFilterDrum = Fill(drums, "Null_SortListCV", _cvList, SelectFilterSub);
            _illustFilterDrum = Fill(drums, "Null_SortListIllust", _illustList, SelectFilterSub);
            // Turning the main drum only swaps the drum beside it; nothing is applied until an
            // entry is picked.
            _filterSelectRoll.changeIndexCallback = (_, item) => BringSubDrum(TypeOf(item.GetIndex()));
        }
        _filterSelectRoll.BringIn(_filterIdx);
        BringSubDrum(GetFilterType());
    }

    public static DrumRoll Fill(SceneObject drums, string name, string[] entries, Action<DrumRollItem?> picked)
    {
        var drum = drums.Child(name)!.Get<DrumRoll>()!;
        drum.Initialize(entries, 0, picked, ItemTemplate);
        return drum;
    }

    void BringSubDrum(FilterType type)
    {
        // The old side drum goes first, so moving from voices to illustrators never leaves both
        // open.
        DismissSubDrums();
        _isSubFilterListIn = type >= FilterType.CV;
        if (type == FilterType.CV)
            _cvFilterDrum!.BringIn(_cvFilterIdx);
        else if (type == FilterType.Illust)
            _illustFilterDrum!.BringIn(_illustFilterIdx);
    }

    void DismissSubDrums()
    {
        // The flag is raised only after the drums exist, which is what lets the loop below take
        // them as not null.
        if (!_isSubFilterListIn)
            return;
        _isSubFilterListIn = false;
        foreach (var drum in new[] { _cvFilterDrum!, _illustFilterDrum! }.Where(static drum => drum.IsShow()))
            drum.Dismiss(destroy: false);
    }

    public void DismissFilterPanel()
    {
        DismissSubDrums();
        if (IsShowDrumRolls)
            _filterSelectRoll!.Dismiss(destroy: false);
    }

    void SelectFilter(DrumRollItem? item)
    {
        // Such an entry is decided on its own drum.
        if (item && TypeOf(item.GetIndex()) >= FilterType.CV)
            return;
        Sfx.Play(item ? "SE_TOUCH" : "SE_CANCEL");
        if (item && item.GetIndex() != _filterIdx)
            ChangeFilterCall(item.GetIndex());
        DismissFilterPanel();
    }

    /// <summary>
    /// The main drum tells which kind is being picked, and the item which name. If voice 2 is
    /// applied, picking it again only closes the drums, while voice 5 calls the page back. No item
    /// means that nothing changes.
    /// </summary>
    void SelectFilterSub(DrumRollItem? item)
    {
        if (item)
        {
            Sfx.Play("SE_TOUCH");
            var entry = _filterSelectRoll!.GetSnappedIndex();
            ref var applied = ref TypeOf(entry) == FilterType.CV ? ref _cvFilterIdx : ref _illustFilterIdx;
            var isSame = entry == _filterIdx && applied == item.GetIndex();
            // Stored before ChangeFilterCall, since the label and Admits both read the name
            // through this index.
            applied = item.GetIndex();
            if (!isSame)
                ChangeFilterCall(entry);
        }
        DismissFilterPanel();
    }

    /// <summary>
    /// The index is set first because GetFilterValue depends on it, and the page is called last so
    /// that it sees the new state.
    /// </summary>
    void ChangeFilterCall(int entry)
    {
        _filterIdx = entry;
        _txtSortType.Text = GetFilterValue();
        _changed();
    }
}
