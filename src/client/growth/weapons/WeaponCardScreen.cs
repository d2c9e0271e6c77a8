/*
 * Adds to the weapon screens a list of evolution cards, of which one can be selected. RedrawTop
 * rebuilds it from the stored query, narrowed to the base's kind of weapon, and refreshes the
 * status display. The box asks IsSelectArcana about a card, which leaves the rules to the
 * subclass. Subclasses call SetBoxOption once in Initialize, and a change of slot or filter comes
 * back to RedrawTop with a rebuild.
 */
using static Veylorn.CardListItem;
using static Veylorn.PanelCommonEdge;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>A weapon screen whose material is one weapon card, out of those of the base's kind. The player can sort and filter them.</summary>
public abstract class WeaponCardScreen : WeaponGrowthScreen
{
    /// <summary>
    /// Static, so the status chosen for a list outlives the screen; the list type as key keeps the
    /// screens' choices apart.
    /// </summary>
    static readonly Dictionary<ListType, CardStatusType> _wepStatusType = [];

    PanelSortFilter? _panelSortFilter;

    protected abstract ListType MaterialListType { get; }

    protected override ObjectType[] EdgeButtons => [ObjectType.Sort, ObjectType.SwitchState];
    /// <summary>
    /// Matches exactly one entry, so no selection gives null.
    /// </summary>
    protected weaponParameter? ChosenWeapon => Selection is [var entry] ? entry.arcana.itemInfo?.GetWeaponParam() : null;

    CardStatusType Status => _wepStatusType.GetValueOrDefault(MaterialListType, CardStatusType.Weapon);

    protected abstract bool IsUsableWeaponCard(CardInfo card, weaponEvolve row, ref string message);

    protected void SetBoxOption(CardListDispType dispType)
    {
        var option = PanelArcanaBox.Option.ForMaterials(dispType, CardType.WeaponEvolve, most: 1);
        (option.bIsMultiItemSelect, option.isSelectFunc) = (false, IsSelectArcana);
        _panelArcanaBox.SetOption(option, CardType.WeaponEvolve, Status);
    }

    protected override void RedrawTop(bool listUpdate)
    {
        if (listUpdate)
        {
            var query = _partyManager.LoadQuery(MaterialListType);
            // The kind filter depends on the base, so it is added on each rebuild; without a base
            // the list stays unfiltered by kind.
            if (BaseCard is { } card)
                query.Filters.Add((int)GetCharaWeaponFilter(card.ID));
            _panelArcanaBox.InitArcanaList(query);
            SetArcanaBoxAttention();
        }
        _panelArcanaBox.SetCardStatusType(Status);
        _panelCommonEdge.SetCardStatusType((int)PanelCardList.GetNextCardStatusType(MaterialListType, Status));
        _panelCommonEdge.SetObjectEnable(ObjectType.Sort, BaseCard is not null);
    }

    protected override void OnBaseSeen()
    {
        base.OnBaseSeen();
        _panelArcanaBox.ClearCurrentSelectItem();
    }

    protected override void OnChangeWepIndex()
    {
        // A card that suits one slot may be barred for another, so the choice is dropped before
        // the redraw reads it.
        _panelArcanaBox.ClearCurrentSelectItem();
        RedrawTop(listUpdate: true);
    }

    /// <summary>
    /// Without an item or a base there is nothing to judge and the answer is yes. Otherwise the
    /// item needs an evolution row and the subclass's consent.
    /// </summary>
    bool IsSelectArcana(CardInfo? card, ArcanaItem? item, ref string message) =>
        item is null || BaseCard is not { } baseCard || item.wEvoParam is { } row && IsUsableWeaponCard(baseCard, row, ref message);

    void OnTouchSwitchState()
    {
        // Only the display changes, so the list isn't rebuilt and keeps its order.
        _wepStatusType[MaterialListType] = PanelCardList.GetNextCardStatusType(MaterialListType, Status);
        RedrawTop(listUpdate: false);
    }

    void OnTouchSort()
    {
        if (_state != DispState.Top)
            return;
        _state = DispState.Sort;
        // Created on first use, then opened again each time with the stored query.
        if (!_panelSortFilter)
            _panelSortFilter = PanelSortFilter.Create(_nullCheckDialog, OnSelectedSortFilter, _partyManager, MaterialListType);
        _panelSortFilter!.Open(_partyManager.LoadQuery(MaterialListType));
    }

    void OnSelectedSortFilter(bool ret)
    {
        // Comes before the test, so that cancelling also frees the screen.
        _state = DispState.Top;
        if (!ret)
            return;
        // Saved first, because RedrawTop loads the query from there.
        _partyManager.SaveQuery(MaterialListType, _panelSortFilter!.GetQuery());
        _panelSortFilter.Dismiss();
        RedrawTop(listUpdate: true);
    }
}
