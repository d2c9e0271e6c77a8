namespace Veylorn;

/// <summary>The player's own damage and combo against a raging boss, and the points that they bring.</summary>
public sealed class AngerBossRecords : Component
{
    public enum Type { Info, MitFlow, LastResult }

    [Ui] Label _tagLabel;
    [Ui] AngerBossRankRecord _damageRecord, _comboRecord;
    [Ui] AngerBossRewardPointRecord _pointRecord;
    [Ui] SceneObject _nullCalcIcon;

    public int GetTotalBonusRate() => Math.Min(_damageRecord.NowBonusRate + _comboRecord.NowBonusRate, DataManager.config.new_raid_anger_boss_reward_bonus_rate_max);

    public void Set(Type type, NewRaidQuestInfo raidInfo)
    {
        var (raid, isLast) = (DataManager.gameinfo.new_raid!, type == Type.LastResult);
        var (own, total) = (raidInfo.GetRaidAttacker(DataManager.session.uid), isLast ? raidInfo.GetRaidAttackerTotalScore() : null);
        _damageRecord.Set(raid.GetAngerDamagePtBonusListWithZero(), own?.damage ?? 0, total?.damage);
        _comboRecord.Set(raid.GetAngerComboPtBonusListWithZero(), own?.combo_cnt ?? 0, total?.combo_cnt);
        (_tagLabel.Text, _pointRecord.Object.Active, _nullCalcIcon.Active) = (isLast ? "戰績" : "個人成績", type != Type.MitFlow, GetTotalBonusRate() > 0);
        _pointRecord.Set(isLast ? "獲得報酬" : "預定獲得\n報酬", isLast ? raidInfo.FixedTreasureOpenPoint : raidInfo.crnt_treasure_open_pt, GetTotalBonusRate());
    }
}
