/*
 * Offers ticks for jobs, weapon kinds and homes, and turns them into the Union part of a
 * CardQuery. CreateFilterPanel has to run first, since it fills _filterList, and the order there
 * must match FilterUnionGroup because the other methods index by it. InitializeFilter sets the
 * buttons from a query, and Fill reads them back.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>The tab that finds characters who strengthen a job, a kind of weapon or a home.</summary>
public sealed class PanelAbilityFilter : PanelGroupFilter
{
    ListType _panelType;

    /// <summary>By <see cref="FilterUnionGroup"/>.</summary>
    FilterButtonList[] _filterList = [];

    public override void CreateFilterPanel(ListType panelType, List<string>? textList) => (_panelType, _filterList) = (panelType,
    [
        _groups.Add(FilterTexts.Job, 0, FilterTexts.UnionJobs, columns: 5).Buttons,
        _groups.Add(FilterTexts.Weapon, 0, FilterTexts.Weapons, columns: 5).Buttons,
        _groups.Add(FilterTexts.Home, daHome.GetIndexNameList(), columns: 4).Buttons,
    ]);

    public override void InitializeFilter(CardQuery query, bool isEnableEventAbility)
    {
        // A query without a union falls back on the choice loaded for this kind of list.
        var saved = query.Union ?? LoadCardFilterUnionList(_panelType);
        foreach (var (group, buttons) in _filterList.Index())
            buttons.SetButtonEnable(buttons.GetIndexList().FindAll(value => saved.IsSelected((FilterUnionGroup)group, value)));
    }

    public override CardQuery Fill(CardQuery query)
    {
        // Filled from the buttons alone. Jobs and weapons go in one by one, highest value first;
        // homes go in as one list.
        var union = new AbilityFilterInfo(_panelType, load: false);
        foreach (var group in (FilterUnionGroup[])[FilterUnionGroup.UnionJob, FilterUnionGroup.UnionWeapon])
            foreach (var value in _filterList[(int)group].GetSelectedIndexList().OrderDescending())
                union.Assign(group, value);
        union.SetSelectedHomeIdInfo(_filterList[(int)FilterUnionGroup.UnionHome].GetSelectedIndexList());
        return query with { Union = union };
    }
}
