/*
 * Lists the characters in one grid without headings, ordered by rarity and then id. Initialize
 * prepares the data and the filter, and CreateCharaList runs on each showing of the page and each
 * change of the filter.
 */
namespace Veylorn;

/// <summary>The characters in one grid, narrowed by the places of the world map. The counter counts those who are listed.</summary>
public sealed class PanelCharacter : CharacterPage
{
    const string Other = "其他";

    Dictionary<int, string> _charaPlaceList = [];
    List<charaParameter> _charaDataList = [];

    public override void Initialize(PanelScenario viewer)
    {
        base.Initialize(viewer);
        // Place ids must be unique, or ToDictionary throws.
        _charaPlaceList = (DataManager.map.getCharaPlaceList() ?? []).ToDictionary(static place => place.id, static place => place.name);
        _charaDataList = [.. PanelArcanaScenarioList.CreateAllCharaData().OrderBy(static chara => (chara.rarity, chara.cid))];
        // Taken out here and appended below, this name stands once, at the end.
        var places = _charaPlaceList.OrderBy(static place => place.Key).Select(static place => place.Value).Where(static name => name != Other);
        _arcanaFilter.Initialize(places.Append(Other), _charaDataList, CreateCharaList);
    }

    public override void SetScenarioPage()
    {
        base.SetScenarioPage();
        CreateCharaList();
    }

    void CreateCharaList()
    {
        // A character whose place is not in the map's list counts under the last entry.
        var listed = _charaDataList.FindAll(chara => _arcanaFilter.Admits(chara, _charaPlaceList.GetValueOrDefault(chara.place, Other)));
        _txtCardNum.Text = PanelArcanaScenarioList.CountText(listed);
        _arcanaList.CreateCharaDispList(listed, static _ => "", _panelScenario);
    }
}
