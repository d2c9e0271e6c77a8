namespace Veylorn;

/// <summary>The rewards of one point lap, in the order of their borders.</summary>
public sealed class UzuMasterPointReward
{
    const int AllEarned = 99999;

    public UzuMasterPointRewardItem[]? reward_list;

    public int GetOneCyclePointMax() => reward_list?.LastOrDefault()?.border ?? 0;

    public UzuMasterPointRewardItem? GetNextRewardItem(int point) => reward_list?.FirstOrDefault(item => item.border > point);

    /// <summary>The index of the next reward; every reward before it is earned.</summary>
    public int GetNextRewardNo(int point)
    {
        if (reward_list is null)
            return -1;
        var next = Array.FindIndex(reward_list, item => item.border > point);
        return next < 0 ? AllEarned : next;
    }
}

public sealed class UzuMasterPointRewardItem
{
    public TreasureKind type;
    public int id, val;
    /// <summary>The points within the lap that earn it.</summary>
    public int border;
}
