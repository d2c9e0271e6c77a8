/*
 * Chooses which figures the cells show, such as level, HP and attack or cost, and steps through
 * them. GetNextCardStatusType finds the next entry in the cycle of a kind of list, and
 * OnTouchSwitchState merely tells the screen the present one. SetStatusType stores the choice and
 * passes it to the cells and the edge bar. The store is static, so all panels share it.
 */
using static Veylorn.CardListItem;
using static Veylorn.PartyManager;

namespace Veylorn;

// The line of figures that all cells show. Each kind of list keeps its own for as long as the game runs.
public sealed partial class PanelCardList
{
    /// <summary>
    /// One place for each kind below FilterIdxMax. CurrentStatus and SetStatusType ask HasSettings
    /// before indexing, so that must hold just for kinds in this range.
    /// </summary>
    static readonly CardStatusType[] _statusType = [.. Enumerable.Range(0, FilterIdxMax).Select(kind => FirstStatusOf((ListType)kind))];

    CardStatusType CurrentStatus => _listType.HasSettings() ? _statusType[(int)_listType] : CardStatusType.Lv;

    /// <summary>The entry after the present one; the first when that is not among them.</summary>
    public static CardStatusType NextInCycle(ReadOnlySpan<CardStatusType> cycle, CardStatusType current) =>
        cycle.IsEmpty ? current : cycle[(cycle.IndexOf(current) + 1) % cycle.Length];

    /// <summary>
    /// Steps with wrap-around: in Lv, HP_ATK, Cost the entry after Cost is (2 + 1) % 3 = 0, so Lv.
    /// Kinds without a cycle get back the type they passed in.
    /// </summary>
    public static CardStatusType GetNextCardStatusType(ListType listtype, CardStatusType cardStatusType) => NextInCycle(listtype switch
    {
        ListType.ArcanaList or ListType.CharaComposeBase or ListType.LimitBreakBase or ListType.SellChara or ListType.MaterialSeacher =>
            [CardStatusType.Lv, CardStatusType.HP_ATK, CardStatusType.Cost],
        ListType.OwnHelperBase => [CardStatusType.Lv, CardStatusType.HP_ATK],
        _ when listtype.IsWeaponBaseList() => [CardStatusType.Weapon, CardStatusType.Lv, CardStatusType.HP_ATK, CardStatusType.Cost],
        _ when listtype.IsWeaponList() || listtype == ListType.AlchemyWeapon => [CardStatusType.Weapon, CardStatusType.TotalNum],
        not ListType.Biographies when listtype.IsCharacterList() || listtype.IsCharaQuestList() => [CardStatusType.Max, CardStatusType.HP_ATK],
        _ => [],
    }, cardStatusType);

    public CardStatusType GetNextCardStatusType(CardStatusType cardStatusType) => GetNextCardStatusType(_listType, cardStatusType);

    public void SetStatusType(CardStatusType type)
    {
        if (type >= CardStatusType.Max || !_listType.HasSettings())
            return;
        // Stored before the cells are told, so cells that Fill sets up later, while scrolling,
        // show the same figures.
        _statusType[(int)_listType] = type;
        foreach (var cell in _strip.Cells)
            cell.SetStatusDispType(type);
        // isCycle is true when two steps do not lead back: Lv, HP_ATK, Cost gives true, a pair
        // such as Lv, HP_ATK gives false.
        if (GetNextCardStatusType(type) is < CardStatusType.Max and var next)
            _commonEdge?.SetCardStatusType((int)next, isCycle: GetNextCardStatusType(next) != type);
    }

    /// <summary>The screen chooses the next one, since it may show cards of its own.</summary>
    public void OnTouchSwitchState() => _seqObj.Send("OnTouchSwitchState_CardList", CurrentStatus);

    /// <summary>
    /// Read once per kind, when _statusType is set up; afterwards the player's choice counts.
    /// </summary>
    static CardStatusType FirstStatusOf(ListType kind) => kind switch
    {
        ListType.PartySelect or ListType.KizunaSelect or ListType.OwnHelperBase or ListType.OwnHelperKizuna => CardStatusType.HP_ATK,
        ListType.WeaponEvoResource or ListType.WeaponSkinResource => CardStatusType.Weapon,
        _ when kind.IsWeaponBaseList() => CardStatusType.Weapon,
        _ when kind.IsMaterialList() || kind.IsWeaponList() || kind == ListType.AlchemyWeapon => CardStatusType.TotalNum,
        _ => kind.HasTab(FilterCategoryType.Filter_Voice) ? CardStatusType.Lv : CardStatusType.Max,
    };
}
