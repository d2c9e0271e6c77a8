using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>How one card list is filtered and sorted. <see cref="PartyManager.LoadQuery"/> gives what the player has saved.</summary>
public sealed record CardQuery(SortType Sort, SortOrder Order = SortOrder.Descending)
{
    /// <summary>Only this tab's choices count.</summary>
    public FilterCategoryType Tab { get; init; }

    /// <summary>Ticks of the first tab, or positions in the list of voices or of illustrators.</summary>
    public List<int> Filters { get; init; } = [];

    public List<int> Homes { get; init; } = [];
    public List<int> Abilities { get; init; } = [];
    public List<int> Presents { get; init; } = [];
    public List<int> KizunaAbilities { get; init; } = [];
    public bool IsBattleHomeIncluded { get; init; }
    public bool IsWeaponAbilityIncluded { get; init; }
    public PanelSortFilter.SearchWordData Word { get; init; } = PanelSortFilter.NullSearchWordData;
    public AbilityFilterInfo? Union { get; init; }

    /// <summary>Whether the sort button is lit.</summary>
    public bool IsFiltered => Tab switch
    {
        FilterCategoryType.Filter_TextSearch => !string.IsNullOrEmpty(Word._word),
        FilterCategoryType.Filter_Union => Union?.IsFiltered() ?? false,
        _ => Filters.Count + Homes.Count + Abilities.Count + Presents.Count + KizunaAbilities.Count > 0 || IsBattleHomeIncluded || IsWeaponAbilityIncluded,
    };
}
