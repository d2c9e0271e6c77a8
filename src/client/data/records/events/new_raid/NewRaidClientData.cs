namespace Veylorn;

/// <summary>What only this client remembers of the new raid.</summary>
public sealed class NewRaidClientData
{
    /// <summary>Seconds for which the list of raging bosses stays fresh.</summary>
    public const int RaidInfoListUpdateIntervalTime = 30;

    public readonly NewRaidSelectedData _selectedData = new();
    public int _raidInfoUpdatedTime;
    public bool _isPlayedAngerBoss;
    public long _angerBossDamaged;
    public bool _isOpenAttackRewardWindow;

    public void Clear()
    {
        ClearInResultFinish();
        _raidInfoUpdatedTime = 0;
        _isOpenAttackRewardWindow = false;
    }

    public void ClearInResultFinish()
    {
        _selectedData.Clear();
        _isPlayedAngerBoss = false;
        _angerBossDamaged = 0;
    }

    public bool IsNeedUpdateRaidInfoList(int nowTime) =>
        _raidInfoUpdatedTime == 0 || _raidInfoUpdatedTime + RaidInfoListUpdateIntervalTime < nowTime;
}
