/*
 * Hands the player's own entry in the raid to the damage and combo rows, then uses the bonus rates
 * that these rows have worked out for the points row. The rows hold the rates, so they must be
 * filled before GetTotalBonusRate is read.
 */
namespace Veylorn;

/// <summary>The player's own damage and combo against a raging boss, and the points that they bring.</summary>
public sealed class AngerBossRecords : Component
{
    [Ui] Label _tagLabel;
    [Ui] AngerBossDamageRecord _damageRecord;
    [Ui] AngerBossComboRecord _comboRecord;
    [Ui] AngerBossRewardPointRecord _pointRecord;
    [Ui] SceneObject _nullCalcIcon;

    /// <summary>
    /// Capped by the config: with a cap of 50, rates of 30 and 40 give 50.
    /// </summary>
    public int GetTotalBonusRate() => Math.Min(_damageRecord.NowBonusRate + _comboRecord.NowBonusRate, DataManager.config.new_raid_anger_boss_reward_bonus_rate_max);

    public void SetMidFlow(NewRaidQuestInfo raidInfo)
    {
        // The rows count a missing entry as 0.
        var own = raidInfo.GetRaidAttacker(DataManager.session.uid);
        _damageRecord.SetInformation(own);
        _comboRecord.SetInformation(own);
        Show("個人成績", points: false);
    }

    public void SetInfo(NewRaidQuestInfo raidInfo)
    {
        // This hides the points as well; the Show below brings them back.
        SetMidFlow(raidInfo);
        _pointRecord.SetInformation(raidInfo, GetTotalBonusRate());
        Show("個人成績", points: true);
    }

    public void SetLastResult(NewRaidQuestInfo raidInfo)
    {
        var (own, total) = (raidInfo.GetRaidAttacker(DataManager.session.uid), raidInfo.GetRaidAttackerTotalScore());
        _damageRecord.SetLastResult(own, total);
        _comboRecord.SetLastResult(own, total);
        _pointRecord.SetFixReward(raidInfo, GetTotalBonusRate());
        Show("戰績", points: true);
    }

    void Show(string tag, bool points) => (_tagLabel.Text, _pointRecord.Object.Active, _nullCalcIcon.Active) = (tag, points, GetTotalBonusRate() > 0);
}
