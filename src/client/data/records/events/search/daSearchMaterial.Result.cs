namespace Veylorn;

// The last finished search.
public sealed partial class daSearchMaterial
{
    public SearchMaterialResult[]? explorer_reward;

    public SearchResultExpData? _expData { get; set; }
    public SearchResultFriend? _helpData { get; set; }
    /// <summary>How the character has grown.</summary>
    public CharaResultInfo? _charaResult { get; set; }
    public string? _rewardText { get; set; }

    /// <summary>The rewards, the best grade first.</summary>
    public SearchMaterialResult[]? SortedRewards { get; private set; }

    public void SortExplorerRewards()
    {
        if (explorer_reward is not null)
            SortedRewards = [.. explorer_reward.Order(Comparer<SearchMaterialResult>.Create(CompareRarity))];
    }

    public static int CompareRarity(SearchMaterialResult a, SearchMaterialResult b) => b.color.CompareTo(a.color);

    /// <summary>The grade of the best reward; 0 without rewards.</summary>
    public int getResultType() => SortedRewards is [var best, ..] ? Math.Clamp(best.color, 1, 3) : 0;
}
