namespace Veylorn;

/// <summary>The player's state in the new raid, whose bosses are quests and whose raging bosses are fought together.</summary>
public sealed class daNewRaid
{
    public enum AttackType { Normal, Full }

    public const string StaminaName = "魂力", NewRaidStaminaName = StaminaName;

    public NewRaidUserData? _userData;
    public ItemDetail[]? _coopNewRaidReward;
    /// <summary>The raging bosses that the player can see; null until first fetched.</summary>
    public NewRaidQuestInfo[]? _raidInfos;
    public readonly NewRaidRecord _record = new();
    public NewRaidPastResult[]? _pastResults;
    public readonly NewRaidClientData _client = new();
    public FriendInfo[]? _rescueTargetFriends;

    /// <summary>The announced number of raging bosses, for as long as their list was not fetched.</summary>
    public int NumBoss { get; set; }

    // Around the last battle's result; -1 when not measured.
    int _preBellNum = -1, _afterBellNum = -1;

    public void ClearProgress()
    {
        _userData?.Clear();
        _record.ClearAll();
        _client.Clear();
        _coopNewRaidReward = null;
        _raidInfos = null;
        _pastResults = null;
        _rescueTargetFriends = null;
        NumBoss = 0;
    }

    public ItemDetail[]? GetCoopRaidReward() => _coopNewRaidReward;
    public void SetCoopRaidReward(ItemDetail[]? list) => _coopNewRaidReward = list;
    public void clearCoopNewRaidReward() => _coopNewRaidReward = null;

    public void ResetRaidInfoListUpdateTime() => _client._raidInfoUpdatedTime = 0;
    public bool IsNeedUpdateRaidInfoList() => _client.IsNeedUpdateRaidInfoList(DataManager.getServerTime());

    public QuestCurrent? GetBossQuestCurrent(int bossQuestId) => _userData?.GetBossQuestCurrent(bossQuestId);

    public void RemoveAngerRaidInfo(int bossId) =>
        _raidInfos = _raidInfos?.OfType<NewRaidQuestInfo>().Where(boss => boss.boss_id != bossId).ToArray();

    public NewRaidRewardBorder? GetNextPointReward() => _userData is null ? null :
        DataManager.gameinfo.new_raid?._smashPtRewardTable?.FirstOrDefault(border => border?._border > _userData.smash_point);

    /// <summary>Something waits for the player: a raging boss, a reward or the daily souls.</summary>
    public bool IsExistEnterableFactor()
    {
        if ((_raidInfos?.Length ?? NumBoss) > 0)
            return true;
        if (_userData is null)
            return false;
        _userData.GetAngerBoxOpenParameters(out var rewardNum, out _);
        return rewardNum > 0 || _userData.IsGetDailySoul();
    }

    public void SetPastResults(object? result) => _pastResults = Json.ToRecords<NewRaidPastResult>(result);

    public NewRaidPastResult? GetPastResult(int eventId) => _pastResults?.FirstOrDefault(past => past?.raid_id == eventId);

    public void OnPreDispatchServerData() => (_preBellNum, _afterBellNum) = (_userData?.call_bell ?? -1, -1);

    public void OnPostDispatchServerData() => _afterBellNum = _userData?.call_bell ?? -1;

    /// <summary>The bells won in the last battle; a second call gives none.</summary>
    public int GetBattleNewRaidBell()
    {
        if (_userData is null || _preBellNum < 0 || _afterBellNum < 0)
            return 0;
        var won = _afterBellNum - _preBellNum;
        _preBellNum = _afterBellNum = -1;
        return won;
    }

    public bool IsBattleNewRaidBell() => _userData is not null && _preBellNum >= 0 && _preBellNum < _afterBellNum;

    public static bool IsCallOutOfFriends() => false;
}
