/*
 * Holds the rewards for the summed favor level by group and counts how many are reached but not
 * yet received. CalcClearedMissionNum fills _clearedNumDic, and the count getters only read it, so
 * their numbers are as old as its last run. Around a server answer, OnPreDispatchServerData keeps
 * the old sum and OnPostDispatchServerData compares it with the new one, so the recount has to
 * happen between the two. If the sum has grown, the highest border reached is stored in the local
 * settings for the dialog check.
 */
namespace Veylorn;

/// <summary>Rewards for the sum of all characters' favor levels.</summary>
public sealed class daTotalFavor
{
    const string ClearedTotalFavorBorderPrefs = "TotalFavorClearedBorder";

    TotalFavorReward[]? _missions;
    Dictionary<int, TotalFavorReward[]> _groupRewardDic = [];
    readonly Dictionary<int, int> _clearedNumDic = [];
    int _lastClearedMissionNum;

    /// <summary>The ids of the rewards that the player has received.</summary>
    public int[]? is_bonus_get;

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        // Null leaves the rewards and groups as they were.
        if (Json.ReadRows<TotalFavorReward>(dic, "missions") is not { } missions)
            return;
        _groupRewardDic = DivideGroupList(missions);
        _missions = missions;
    }

    static Dictionary<int, TotalFavorReward[]> DivideGroupList(TotalFavorReward[] missions) => missions.GroupBy(static reward => reward.group_id)
        .ToDictionary(static group => group.Key, static group => group.Order(Comparer<TotalFavorReward>.Create(CompareBorderOrder)).ToArray());

    /// <summary>
    /// Comparing b with a reverses the order, and equal borders put the higher id first: border 100
    /// with ids 1 and 2 and border 50 with id 3 come out as 2, 1, 3.
    /// </summary>
    static int CompareBorderOrder(TotalFavorReward a, TotalFavorReward b) => (b.border, b.id).CompareTo((a.border, a.id));

    public TotalFavorReward[]? GetMissions() => _missions;

    /// <summary>The rewards of a group, the highest border first.</summary>
    public TotalFavorReward[]? GetTotalFavorMissions(int groupId) => _groupRewardDic.GetValueOrDefault(groupId);

    public bool IsFinished(int id) => is_bonus_get?.Contains(id) ?? false;
    public bool IsAnyTotalFavorFinished() => is_bonus_get is { Length: > 0 };

    public void ClearProgress() => is_bonus_get = null;

    /// <summary>Counts the rewards that are reached and still wait, whenever favor or receipts have changed.</summary>
    public void CalcClearedMissionNum()
    {
        var level = DataManager.charaFavorLv.GetTotalFavorLv();
        // Clearing first drops groups that a newer table no longer has.
        _clearedNumDic.Clear();
        // At level 120, with borders 50, 100 and 150 and the first received, the group counts 1.
        foreach (var (id, rewards) in _groupRewardDic)
            _clearedNumDic[id] = rewards.Count(reward => !IsFinished(reward.id) && reward.border <= level);
    }

    /// <summary>Badges ask every frame.</summary>
    public int GetClearedMissionNum()
    {
        // A plain loop keeps this free of the enumerator that a LINQ sum would allocate.
        var sum = 0;
        foreach (var count in _clearedNumDic.Values)
            sum += count;
        return sum;
    }

    public int GetClearedMissionNum(int groupId) => _clearedNumDic.GetValueOrDefault(groupId);

    public void OnPreDispatchServerData() => _lastClearedMissionNum = GetClearedMissionNum();

    /// <summary>A battle that brought new rewards leaves the highest border reached to be announced.</summary>
    public void OnPostDispatchServerData()
    {
        if (_lastClearedMissionNum >= GetClearedMissionNum() || _missions is null)
            return;
        var level = DataManager.charaFavorLv.GetTotalFavorLv();
        // Received rewards count here as well. DefaultIfEmpty yields 0 when no border is reached,
        // which IsOpenTotalFavorBonusDialog takes as nothing to announce.
        SetTotalFavorClearedBorder(_missions.Where(reward => reward.border <= level).Select(reward => reward.border).DefaultIfEmpty().Max());
    }

    public static void SetTotalFavorClearedBorder(int border) => LocalSettings.Set(ClearedTotalFavorBorderPrefs, border);
    public static int GetTotalFavorClearedBorder() => LocalSettings.GetInt(ClearedTotalFavorBorderPrefs);
    public static void ClearTotalFavorClearedBorder() => LocalSettings.Delete(ClearedTotalFavorBorderPrefs);
    public static bool IsOpenTotalFavorBonusDialog() => GetTotalFavorClearedBorder() > 0;
}
