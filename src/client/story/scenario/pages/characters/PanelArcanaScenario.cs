/*
 * Lists the characters under headings by home. Initialize sorts everybody once and gives the
 * sorted list and its home names to the main filter. A change in either filter then comes back to
 * OnChangedFilter, which lists those whom both filters admit.
 */
using static Veylorn.PanelArcanaScenarioFilter;

namespace Veylorn;

/// <summary>The characters under the names of their homes. The counter takes no notice of the filters.</summary>
public sealed class PanelArcanaScenario : CharacterPage
{
    const int LastHome = 99;

    static readonly int[] _homeSortTable = [LastHome, 1, 18, 20, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 19];

    [Ui] PanelArcanaScenarioPartFilter _arcanaPartFilter;

    List<charaParameter> _allCharaDataList = [];

    /// <summary>
    /// The home number is the index and the value its rank: home 4 gives 2, home 2 gives 18. Home 0
    /// and negative homes give 99, and homes from 21 up rank as their own number.
    /// </summary>
    public static int GetHomeSortValue(int home) => home < 0 ? LastHome : home < _homeSortTable.Length ? _homeSortTable[home] : home;

    static string HomeOf(charaParameter chara) => DataManager.home.GetName(chara.home);

    public override void Initialize(PanelScenario viewer)
    {
        base.Initialize(viewer);
        // Distinct and the later grouping follow this order, so the drum and the headings do too.
        _allCharaDataList = [.. PanelArcanaScenarioList.CreateAllCharaData().OrderBy(static chara => (GetHomeSortValue(chara.home), chara.rarity, chara.cid))];
        _arcanaFilter.Initialize(_allCharaDataList.Select(HomeOf).Distinct(), _allCharaDataList, OnChangedFilter);
        _arcanaPartFilter.Initialize(OnChangedFilter);
        _txtCardNum.Text = PanelArcanaScenarioList.CountText(_allCharaDataList);
        // Both filters must be initialized before this, because Admits reads their lists.
        OnChangedFilter();
    }

    public override bool IsShowOthers() => base.IsShowOthers() || _arcanaPartFilter.IsShowDrumRoll;

    void OnChangedFilter()
    {
        var listed = _allCharaDataList.Where(chara => _arcanaFilter.Admits(chara, HomeOf(chara)) && _arcanaPartFilter.Admits(chara));
        _arcanaList.CreateCharaDispList(listed, _arcanaFilter.GetFilterType() <= FilterType.Home ? HomeOf : static _ => "", _panelScenario);
    }

    void OnTap_PartFilterButton() => Tap(_arcanaPartFilter.BringFilterPanel);
}
