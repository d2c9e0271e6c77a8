/*
 * Answers what a battle gave by looking at two amounts and three reward lists, each of which may
 * be null. Point and first rewards count together as treasure boxes, while boss rewards are asked
 * for apart, so IsValid checks both.
 */
namespace Veylorn;

/// <summary>What a vortex battle brought.</summary>
public sealed class UzuBattleResultData
{
    public int add_point, add_soul;
    public UzuResultReward[]? point_reward, first_reward, boss_reward;

    public bool IsValid() => IsGetPoint() || IsGetSoulPiece() || IsGetReward() || IsGetTemma();

    public bool IsGetPoint() => add_point > 0;

    public bool IsGetSoulPiece() => add_soul > 0;

    public bool IsGetReward() => GetTreasureBoxNum() > 0;

    public bool IsGetTemma() => boss_reward is { Length: > 0 };

    public int GetTreasureBoxNum() => (point_reward?.Length ?? 0) + (first_reward?.Length ?? 0);

    /// <summary>The last rewards; the first ones go when there are more than <paramref name="numMax"/>.</summary>
    public List<UzuResultReward>? GetPointRewardList(int numMax) => point_reward?.TakeLast(numMax).ToList();

    public List<UzuResultReward>? GetFirstRewardList(int numMax) => first_reward?.TakeLast(numMax).ToList();

    /// <summary>
    /// Rewards that are no cards are dropped before ToArcana, which has no card type for them; a
    /// null list stays null.
    /// </summary>
    public static List<ArcanaInfo>? GetCardInfoList(UzuResultReward[]? rewards) =>
        rewards?.Where(reward => reward.IsArcana()).Select(reward => reward.ToArcana()).ToList();

    public List<ArcanaInfo> GetPointOrFirstArcana() =>
        [.. GetCardInfoList(point_reward) ?? [], .. GetCardInfoList(first_reward) ?? []];

    public List<ArcanaInfo> GetBossArcana() => GetCardInfoList(boss_reward) ?? [];

    /// <summary>
    /// Sums the amounts, not the entries: two matching rewards with val 3 and 5 give 8.
    /// </summary>
    public int GetRewardTotalNum(TreasureKind kind, int id) =>
        new[] { point_reward, first_reward, boss_reward }
            .SelectMany(rewards => rewards ?? [])
            .Where(reward => reward.type == kind && reward.id == id)
            .Sum(reward => reward.val);
}
