namespace Veylorn;

/// <summary>The jobs, rarities and homes out of which a party is formed automatically.</summary>
public sealed class AutoFormFilter
{
    List<PanelAutoParty.FilterType> _basicFilterList = [];

    public List<int> HomeFilterList { get; private set; } = [];
    public bool IsBattleHomeIncluded { get; private set; }

    public void SetFilters(List<int> basicFilter, List<int> homeFilter, bool isBattleHomeIncluded)
    {
        SetBasicFilterList(basicFilter);
        SetHomeFilterList(homeFilter);
        IsBattleHomeIncluded = isBattleHomeIncluded;
    }

    public void SetBasicFilterList(List<int> filter) =>
        _basicFilterList = [.. filter.Select(value => (PanelAutoParty.FilterType)value).Where(type => type is >= 0 and < PanelAutoParty.FilterType.Max).Distinct()];

    public void SetHomeFilterList(List<int> filter) => HomeFilterList = [.. filter];

    /// <summary>The same ticks as card lists number them.</summary>
    public List<int> ConvertToCommonInBasic() => _basicFilterList.ConvertAll(type => (int)PartyManager.FilterType.Warrior + (int)type);
}
