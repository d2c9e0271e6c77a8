namespace Veylorn;

/// <summary>The speedrun event, in which players race for the shortest clear of a quest.</summary>
public sealed class daSpeedrun
{
    public sealed class Reward
    {
        public TreasureKind type;
        public int id, val;
    }

    /// <summary>A speedrun quest with what the player has reached in it.</summary>
    public sealed class SpeedrunInfo
    {
        public int speedrun_id;
        public bool sp_flag;
        public int border_time, last_week_best_time, this_week_best_time, high_order, rank;
        public bool is_get_reward, is_ap_free;
        public int period_num;
        public LimitBattleData[]? rules;
    }

    public sealed class QuestRankData(int quest_id, int high_order, int rank)
    {
        public int quest_id = quest_id, high_order = high_order, rank = rank;
    }

    public const int _requiredPlayerRank = 1;
    public const int _bgId = 201;

    public SpeedrunMaster[]? master { get; private set; }
    public ResponseSpeedrunUserData? playData;
    public SpeedrunPeriodRankingData? periodRankInfo;

    QuestDigest? _selected;
    bool _hasNewReward;

    public int speedrunButtonDispUserRank => _requiredPlayerRank;
    public int bgId => _bgId;

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        master = Json.ReadRows<SpeedrunMaster>(dic, "speed_run_info") ?? master;

    public void ClearMaster() => master = null;

    public void SetSelectedInfo(QuestDigest? digest)
    {
        _selected = digest?.isSpeedrunQuest == true ? digest : null;
        if (_selected is null)
            DebugUtils.LogError($"不適切な引数です : {digest}");
    }

    public QuestDigest? GetSelectedInfo() => _selected;

    public void ClearSelectedInfo() => _selected = null;

    /// <summary>Whether the last battle was fast enough for a reward that no screen has shown yet.</summary>
    public bool isGetBorderTimeClearReward() => _hasNewReward;

    public void SetBorderTimeClearRewardFlag(bool isGet) => _hasNewReward = isGet;
}
