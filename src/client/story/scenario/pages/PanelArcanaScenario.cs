/*
 * Lists the player-side characters under their homes or as one plain grid, and opens a character's
 * info when one is picked. Initialize gathers them once; after that the taps on the filters and
 * the layout change _filterBy, _filterValue, _part or _isGrid, and CreateCharaDispList rebuilds
 * the lines from those four. Choose puts the entries on a drum and hands the picked text to a
 * callback, which may raise a second drum.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>Every character there is, with the marks of their own stories: under their homes, or in one grid that is narrowed by place.</summary>
public sealed class PanelArcanaScenario : PanelScenarioBase
{
    const string All = "全部", ByVoice = "依聲優", ByIllustrator = "依繪師";
    const int LastHome = 99;

    /// <summary>
    /// Indexed by home id and giving its place in the order: home 1 comes first, home 4 second and
    /// home 2 only 18th, while home 0 goes last.
    /// </summary>
    static readonly int[] _homeSortTable = [LastHome, 1, 18, 20, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 19];

    static readonly (string Name, Func<charaParameter, bool> Holds)[] Parts =
        [(All, static _ => true), ("第１～２部", static c => c.isVersion1_2), ("第３部", static c => c.isVersion3), ("第４部", static c => c.isVersion4)];

    [Ui] CardResourceManager _texManager;
    [Ui] UIEndlessGrid _list;
    [Ui] Label _txtSortType, _txtPartSortType, _txtCardNum, _txtLayout;

    List<charaParameter> _allCharaDataList = [];
    Func<charaParameter, string>? _filterBy;
    string _filterValue = All;
    int _part;
    bool _isGrid;
    DrumRoll? _drum;

    /// <summary>
    /// An id past the table is its own sort value, so home 21 follows the twenty places given
    /// above; a negative id goes last with home 0.
    /// </summary>
    public static int GetHomeSortValue(int home) => home < 0 ? LastHome : home < _homeSortTable.Length ? _homeSortTable[home] : home;

    string GroupOf(charaParameter chara) => _isGrid ? DataManager.map.getCharaPlaceName(chara.place) : DataManager.home.GetName(chara.home);

    public override void Initialize(PanelScenario viewer)
    {
        base.Initialize(viewer);
        _allCharaDataList = DataManager.chara.CreateAllCharaList(useHideFrameCheck: true).FindAll(static chara => !chara.is_enemy && chara.place >= 0 && !chara.IsBuddy());
        CreateCharaDispList();
    }

    public override void SetScenarioPage()
    {
        _panelScenario.SetCategory(PanelScenario.ScenarioType.Character);
        _panelScenario.SetPageType(true);
    }

    public override bool Back() => true;
    public override bool IsShowOthers() => _drum;

    /// <summary>
    /// In the grid the first key is 0 throughout, so rarity and then cid decide the order.
    /// </summary>
    IEnumerable<charaParameter> Sorted => _allCharaDataList.OrderBy(chara => (_isGrid ? 0 : GetHomeSortValue(chara.home), chara.rarity, chara.cid));

    void CreateCharaDispList()
    {
        var listed = Sorted.Where(chara => (_filterBy is null || _filterBy(chara) == _filterValue) && Parts[_part].Holds(chara)).ToList();
        // Delegates made from one method on the same object are equal, so a filter by home keeps
        // its label, while one by artist gives a single unlabelled run across homes.
        var hasLabels = !_isGrid && (_filterBy is null || _filterBy == GroupOf);
        // GroupBy keeps the order in which keys first appear, so homes stay as Sorted put them. A
        // home with one character more than Columns takes two lines, and the second has an empty
        // label.
        var lines = listed.GroupBy(chara => hasLabels ? GroupOf(chara) : "")
            .SelectMany(static home => home.Chunk(ArcanaScenarioLine.Columns).Select((charas, index) => (Label: index == 0 ? home.Key : "", Charas: charas))).ToList();
        _list.Show<ArcanaScenarioLine>(lines.Count, (line, index) => line.Show(lines[index].Label, lines[index].Charas, _texManager, OnSelectedItem));

        // Under homes the owned count covers all characters whatever the filters; in the grid it
        // follows them.
        var counted = _isGrid ? listed : _allCharaDataList;
        _txtCardNum.Text = $"{counted.Count(static chara => DataManager.user.player!.IsOwnedCard(chara.cid))}/{counted.Count}";
        (_txtSortType.Text, _txtPartSortType.Text, _txtLayout.Text) = (_filterValue, Parts[_part].Name, _isGrid ? "依地點" : "依所屬");
    }

    public void OnTap_HomeFilterButton() => Choose([All, .. Sorted.Select(GroupOf).Distinct(), ByVoice, ByIllustrator], _filterValue, entry =>
    {
        if (entry is not (ByVoice or ByIllustrator))
        {
            Filter(entry == All ? null : GroupOf, entry);
            return;
        }
        Func<charaParameter, string> maker = entry == ByVoice ? static chara => chara.voice_artist : static chara => chara.illustrator;
        var names = _allCharaDataList.Select(maker).Where(static name => name.Length > 0).Distinct().Order(StringComparer.Create(CultureInfo.CurrentCulture, ignoreCase: false));
        Choose([.. names], _filterValue, name => Filter(maker, name));
    });

    public void OnTap_PartFilterButton() => Choose([.. Parts.Select(static part => part.Name)], Parts[_part].Name, entry =>
    {
        _part = Array.FindIndex(Parts, part => part.Name == entry);
        CreateCharaDispList();
    });

    public void OnTapLayout()
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        _isGrid = !_isGrid;
        // GroupOf now yields the other kind of name, which the old filter value would not match.
        Filter(null, All);
    }

    void Filter(Func<charaParameter, string>? by, string value)
    {
        (_filterBy, _filterValue) = (by, value);
        CreateCharaDispList();
    }

    void Choose(string[] entries, string current, Action<string> chosen)
    {
        if (entries.Length == 0 || PanelCommonEdgeStaticHolder.IsDispWindow())
            return;
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        var drum = _drum = Resources.Instantiate<DrumRoll>("2D/Prefab/Common/Panel_DrumRoll", Object)!;
        // An artist's name is not among the entries of the first drum, so IndexOf gives -1 and the
        // drum starts at entry 0.
        drum.Initialize(entries, Math.Max(Array.IndexOf(entries, current), 0), item =>
        {
            SoundManager.GetSePlayer().PlaySE(item ? "SE_TOUCH" : "SE_CANCEL");
            // Dismissed before the callback runs, since that may raise another drum and overwrite
            // _drum; the local keeps hold of this one.
            drum.Dismiss(destroy: true);
            if (item)
                chosen(item.GetText());
        });
        drum.BringIn();
    }

    void OnSelectedItem(int cid) => _panelScenario.SetCharaInfo(CardInfo.CreateEmptyCardInfo(cid));
}
