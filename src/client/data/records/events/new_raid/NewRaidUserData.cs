namespace Veylorn;

/// <summary>What the player owns and has reached in the new raid.</summary>
public sealed class NewRaidUserData
{
    /// <summary>The most rewards of the raging bosses' box that are taken at once.</summary>
    public const int AngerBoxReceivableNumMax = 10;

    public int raid_id;
    public int smash_point;
    public int soul;
    public int call_bell;
    public BossQuestCurrent[]? quest_state;
    public int treasure_open_point;
    /// <summary>Server time from which the next daily souls can be taken; 0 for now.</summary>
    public int next_recover_time;
    public int last_recover_time;
    public int uid;
    public int used_soul_cnt;

    public int EventId => raid_id;
    public int SmashPoint => smash_point;
    public int Soul => soul;
    public int Bell => call_bell;
    public BossQuestCurrent[]? BossQuestCurrents => quest_state;
    public int TreasureOpenPoint => treasure_open_point;
    public int SoulReceivableTime => next_recover_time;

    public void Clear()
    {
        raid_id = smash_point = soul = call_bell = treasure_open_point = 0;
        next_recover_time = last_recover_time = uid = used_soul_cnt = 0;
        quest_state = null;
    }

    public BossQuestCurrent[]? GetBossQuestCurrentDeepCopy() => quest_state?.Select(current => current.DeepCopy()).ToArray();

    public QuestCurrent? GetBossQuestCurrent(int bossQuestId) =>
        quest_state?.FirstOrDefault(current => current.single_boss_id == bossQuestId)?.ToQuestCurrent();

    public bool IsSoulFull() => soul == DataManager.config.new_raid_soul_max;

    public bool IsReceivedDailySoul(int nowTime) => next_recover_time != 0 && nowTime < next_recover_time;

    /// <summary>No more daily souls come before the main period ends.</summary>
    public bool IsFinalReceivedDailySoul(int nowTime)
    {
        if (DataManager.gameinfo.new_raid is { } raid)
            return next_recover_time >= raid._mainClose;
        DebugUtils.LogError("新レイド情報が見つかりません");
        return false;
    }

    public bool IsGetDailySoul() =>
        DataManager.gameinfo.GetNewRaidPeriod() == daGameInfo.NewRaidPeriod.MainEvent && next_recover_time <= DataManager.getServerTime();

    /// <summary>How many rewards of the raging bosses' box are due, and the points towards the next.</summary>
    public void GetAngerBoxOpenParameters(out int rewardNum, out int spilloverPt)
    {
        (rewardNum, spilloverPt) = (0, 0);
        if (DataManager.gameinfo.new_raid is not { } raid)
            DebugUtils.LogError("新レイドイベントのデータがありません");
        else if (raid._angerBoxOpenNeedPoint <= 0)
            DebugUtils.LogError($"報酬のサイクルptが正しくありません pt={raid._angerBoxOpenNeedPoint}");
        else
            (rewardNum, spilloverPt) = Math.DivRem(treasure_open_point, raid._angerBoxOpenNeedPoint);
    }

    public int GetReceivableAngerBoxRewardNum()
    {
        GetAngerBoxOpenParameters(out var rewardNum, out _);
        return Math.Min(rewardNum, AngerBoxReceivableNumMax);
    }
}
