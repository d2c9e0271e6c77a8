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

    /// <summary>Narrows the jobs to the fifth, unless the player's choice leaves that one out.</summary>
    public void ChangeForFourthMainMember()
    {
        if (!_basicFilterList.Exists(IsJob) || _basicFilterList.Contains(PanelAutoParty.FilterType.Job5))
            _basicFilterList = [PanelAutoParty.FilterType.Job5, .. _basicFilterList.Where(type => !IsJob(type))];

        static bool IsJob(PanelAutoParty.FilterType type) => type < PanelAutoParty.FilterType.JobEnd;
    }

    /// <summary>The same ticks as card lists number them.</summary>
    public List<int> ConvertToCommonInBasic() => _basicFilterList.ConvertAll(type => (int)PartyManager.FilterType.Warrior + (int)type);
}
