namespace Veylorn;

/// <summary>What the floors brought that the player skipped.</summary>
public sealed class TowerSkipResult
{
    public TowerBattleResultData? skip_result;
    /// <summary>Rewards for points, which wait in the present box.</summary>
    public TowerPointRewardSetting[]? present;
    /// <summary>The level of the party's special skill before.</summary>
    public int _beforeVeySkillLv { get; set; }
}
