/*
 * Shows points with the bonus rate beside them, either as an expectation during the fight or as
 * the fixed result after it. The rate only drives the labels here and is not multiplied into the
 * points.
 */
namespace Veylorn;

/// <summary>The points towards a box that a raging boss brings, with their bonus.</summary>
public sealed class AngerBossRewardPointRecord : Component
{
    [Ui] Label _mainTags, _pointLabel, _bonusRate, _rateMaxText;
    [Ui] Picture _boxTexture;
    [Ui] SceneObject _nullBonusRate, _nullBonusMax;

    public void SetInformation(NewRaidQuestInfo raidInfo, int bonusRate) => SetPoint("預定獲得\n報酬", raidInfo.crnt_treasure_open_pt, bonusRate);
    public void SetFixReward(NewRaidQuestInfo raidInfo, int bonusRate) => SetPoint("獲得報酬", raidInfo.FixedTreasureOpenPoint, bonusRate);

    void SetPoint(string tag, int point, int bonusRate)
    {
        // With a cap of 50, a rate of 50 turns on both the bonus and the maximum mark, 49 only the
        // bonus, and 0 neither.
        var max = DataManager.config.new_raid_anger_boss_reward_bonus_rate_max;
        (_mainTags.Text, _pointLabel.Text, _nullBonusRate.Active, _nullBonusMax.Active) = (tag, $"{point:#,0}pt", bonusRate > 0, bonusRate >= max);
        (_bonusRate.Text, _rateMaxText.Text) = ($"+{bonusRate}％!", $"※上限+{max}％");
        NewRaidRewardsButton.RequestIconTexture(_boxTexture);
    }
}
