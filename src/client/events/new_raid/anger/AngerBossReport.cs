namespace Veylorn;

/// <summary>The sections in which both windows of a raging boss tell how the fight stands.</summary>
public sealed class AngerBossReport : Component
{
    [Ui] ScrollView _scrollView;
    [Ui] Table _table;
    [Ui] AngerBossRecords _records;
    [Ui] OtherRewardsBox _rewardsBox;
    [Ui] AngerBossTotalDamage _totalDamage;
    [Ui] RaidComboBattleBonus _comboBonus;
    [Ui] AttackUserInformationList _attackerInfo;

    public void Show(AngerBossRecords.Type type, CardResourceManager resourceManager, NewRaidQuestInfo raidInfo)
    {
        var (rewards, isRunning) = (raidInfo.GetReceivableTotalDamageRewards() ?? [], type != AngerBossRecords.Type.LastResult);
        _records.Set(type, raidInfo);
        if (_rewardsBox.Object.Active = type != AngerBossRecords.Type.MitFlow && rewards.Length > 0)
            _rewardsBox.SetRewards(resourceManager, rewards);
        (_totalDamage.Object.Active, _comboBonus.Object.Active) = (isRunning && (raidInfo.TotalDamage != 0 || raidInfo.combo_num != 0), isRunning && raidInfo.combo_num != 0);
        _totalDamage.SetDamage(raidInfo.TotalDamage);
        _comboBonus.SetBonus(raidInfo, lineBreak: true);
        _attackerInfo.SetInformation(raidInfo);
        _table.Reposition();
        _scrollView.ResetPosition();
    }
}
