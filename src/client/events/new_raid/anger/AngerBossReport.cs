/*
 * Gives the two windows the same sections in three variants: before an attack, between battles and
 * after the end. Each entry point fills the records in its own way first and then calls Show for
 * the sections they share.
 */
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

    public void SetInfo(NewRaidQuestInfo raidInfo, CardResourceManager resourceManager)
    {
        _records.SetInfo(raidInfo);
        Show(raidInfo, resourceManager, isRunning: true);
    }

    public void SetInfoMidFlow(NewRaidQuestInfo raidInfo)
    {
        _records.SetMidFlow(raidInfo);
        Show(raidInfo, null, isRunning: true);
    }

    public void SetInfoLastResult(NewRaidQuestInfo raidInfo, CardResourceManager resourceManager)
    {
        _records.SetLastResult(raidInfo);
        Show(raidInfo, resourceManager, isRunning: false);
    }

    /// <param name="rewardIcons">Without it no rewards are shown.</param>
    void Show(NewRaidQuestInfo raidInfo, CardResourceManager? rewardIcons, bool isRunning)
    {
        _rewardsBox.Object.Active = false;
        // The mid-flow variant passes no resource manager, so its box stays hidden even if rewards
        // could be received.
        if (rewardIcons && raidInfo.GetReceivableTotalDamageRewards() is { Length: > 0 } rewards)
        {
            _rewardsBox.Object.Active = true;
            _rewardsBox.SetRewards(rewardIcons, rewards);
        }
        (_totalDamage.Object.Active, _comboBonus.Object.Active) = (isRunning && (raidInfo.TotalDamage != 0 || raidInfo.combo_num != 0), isRunning && raidInfo.combo_num != 0);
        // Both values are set even while their sections are hidden. In a running fight damage
        // alone shows only the total, while a combo shows both sections.
        _totalDamage.SetDamage(raidInfo.TotalDamage);
        _comboBonus.SetBonus(raidInfo, lineBreak: true);
        _attackerInfo.SetInformation(raidInfo);
        // Layout comes last, because the sections switched on or off above change what the table
        // has to place.
        _table.Reposition();
        _scrollView.ResetPosition();
    }
}
