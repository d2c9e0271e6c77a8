/*
 * Turns the event's and the normal recipes into the entries that the dialog shows. Of builds a
 * section for each source, event first, keeps what Passes lets through and then sorts if the query
 * asks for it. Passes applies either the text search or the chosen filters, and Matches decides on
 * a single filter. The dialog runs the stored query through InForce first, so that an event filter
 * left over from earlier can't empty the list.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>Which recipes the dialog lists, and in which order.</summary>
public static class AlchemyRecipeList
{
    /// <summary>
    /// Card is looked up by the id of the weapon that the recipe creates, and Weapon by that card's
    /// evol_dst. IsCreatable and Owned are taken when the list is built.
    /// </summary>
    public sealed record Entry(AlchemyRecipeData Recipe, bool IsEvent, bool IsCreatable, weaponEvolve Card, weaponParameter Weapon, long Owned);

    /// <summary>Of each range one chosen filter must match.</summary>
    static readonly (FilterType First, FilterType Last)[] Groups =
    [
        (FilterType.Rarity_5, FilterType.Rarity_1), (FilterType.Weapon_Type0, FilterType.Weapon_Type8),
        (FilterType.WeaponAbility_Exist, FilterType.WeaponAbility_NotExist), (FilterType.WeaponSpParam_Exist, FilterType.WeaponSpParam_NotExist),
        (FilterType.WeaponMaterial_Material, FilterType.WeaponMaterial_NonMaterial),
        (FilterType.AlchemyEnough_AlchemyEnough, FilterType.AlchemyEnough_AlchemyEnough), (FilterType.EventAlchemy_EventAlchemy, FilterType.EventAlchemy_EventAlchemy),
    ];

    /// <summary>Without the event's filter while no event runs.</summary>
    public static CardQuery InForce(CardQuery query) => DataManager.alchemyEvent.IsOpenEventAlchemyWeapon() ? query
        : query with { Filters = query.Filters.FindAll(filter => filter != (int)FilterType.EventAlchemy_EventAlchemy) };

    /// <summary>
    /// These must stay the same sort types as in the switch of Of, because the dialog relies on
    /// this to decide whether sections are still in one piece.
    /// </summary>
    public static bool IsSorted(CardQuery query) => query.Sort is SortType.Rarity or SortType.CardNum or SortType.Name;

    public static Entry[] Of(ArcanaItemAccessor owned, CardQuery query)
    {
        // Without a running event the recipes are null and the event section is empty.
        var list = Section(DataManager.alchemyEvent.GetNowAlchemyEventData()?.recipe, isEvent: true)
            .Concat(Section(DataManager.alchemy.GetAlchemyNormalRecipes(), isEvent: false)).Where(entry => Passes(entry, query));
        return query.Sort switch
        {
            SortType.Rarity => By(entry => entry.Card.rarity),
            SortType.CardNum => By(entry => entry.Owned),
            SortType.Name => By(entry => entry.Card.name),
            _ => [.. list],
        };

        // LINQ's sorting is stable in both directions. Entries with equal keys keep the order of
        // the sections: event before normal, then creatable ones, then higher priority.
        Entry[] By<T>(Func<Entry, T> key) => [.. query.Order == SortOrder.Ascending ? list.OrderBy(key) : list.OrderByDescending(key)];

        // Invalid recipes are dropped, and so are those whose weapon can't be found; a missing
        // card is looked up as -1. Descending order on a bool puts true first, so creatable
        // recipes lead.
        IEnumerable<Entry> Section(AlchemyRecipeData?[]? recipes, bool isEvent) =>
            from recipe in recipes ?? []
            where recipe?.IsValid() == true
            let card = DataManager.weapon.getEvolve(recipe.GetCreateWeaponId())
            let weapon = DataManager.weapon.get(card?.evol_dst ?? -1)
            where weapon is not null
            let isCreatable = recipe.IsCreate(owned)
            orderby isCreatable descending, recipe.data!.priority descending
            select new Entry(recipe, isEvent, isCreatable, card, weapon, owned.GetWeaponEvolve(card.id)?.itemNum ?? 0);
    }

    /// <summary>
    /// Filters within a group are alternatives, while the groups must all agree; a group with
    /// nothing chosen lets everything through. Rarity_5, Rarity_4 and AlchemyEnough together keep a
    /// card of rarity 4 only if it is creatable. A text search that isn't in effect passes every
    /// entry.
    /// </summary>
    static bool Passes(Entry entry, CardQuery query) => query.Tab switch
    {
        FilterCategoryType.Filter_TextSearch when query.IsFiltered => IsWeaponTextContains(entry.Card, query.Word with { _word = ConvertTextSearchFormat(query.Word._word) }),
        FilterCategoryType.Filter_Normal => Groups.Select(group => query.Filters.FindAll(filter => filter >= (int)group.First && filter <= (int)group.Last))
            .All(chosen => chosen.Count == 0 || chosen.Exists(filter => Matches(entry, (FilterType)filter))),
        _ => true,
    };

    /// <summary>
    /// The arms depend on the numeric order of FilterType, as each takes what the ones above left
    /// over. The filter two places after Rarity_5 means rarity 5 - 2 = 3. Cards that are materials
    /// match no weapon type. In the paired filters the last comparison flips the test, so that
    /// NotExist matches what lacks the feature.
    /// </summary>
    static bool Matches(Entry entry, FilterType filter) => filter switch
    {
        <= FilterType.Rarity_1 => entry.Card.rarity == 5 - (filter - FilterType.Rarity_5),
        <= FilterType.Weapon_Type8 => entry.Card.material == 0 && entry.Weapon.type == AlchemyMaterialGauge.Kinds[filter - FilterType.Weapon_Type0],
        <= FilterType.WeaponAbility_NotExist => entry.Weapon.GetSpecialtyType() == weaponParameter.SpecialtyType.Ability == (filter == FilterType.WeaponAbility_Exist),
        <= FilterType.WeaponSpParam_NotExist =>
            WeaponStatus.StrengthsOf(entry.Weapon).Any(strength => WeaponInfo.isParaWeapon(strength.Category)) == (filter == FilterType.WeaponSpParam_Exist),
        <= FilterType.WeaponMaterial_NonMaterial => entry.Card.material != 0 == (filter == FilterType.WeaponMaterial_Material),
        FilterType.AlchemyEnough_AlchemyEnough => entry.IsCreatable,
        _ => entry.IsEvent,
    };
}
