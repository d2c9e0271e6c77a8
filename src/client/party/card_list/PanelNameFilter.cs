/*
 * Offers a list of names as one group of buttons and exchanges the choice with the query as
 * indices into that list, so CreateFilterPanel must run before the methods that use the buttons.
 */
namespace Veylorn;

/// <summary>The tab of voices, and that of illustrators.</summary>
public sealed class PanelNameFilter : PanelGroupFilter
{
    string _title = "";
    FilterButtonList _names;

    public override void CreateFilterPanel(PartyManager.ListType panelType, List<string>? textList) => _names = _groups.Add(_title, 0, textList ?? [], columns: 3).Buttons;
    public override void InitializeFilter(CardQuery query, bool isEnableEventAbility) => _names.SetButtonEnable(query.Filters);
    public override CardQuery Fill(CardQuery query) => query with { Filters = _names.GetSelectedIndexList() };
    public override List<string> GetSelectedFilterTxt() => _names.GetSelectedItemTxtList();
}
