namespace Veylorn;

/// <summary>The hard tower's rule, where the normal one shows its points.</summary>
public sealed class TowerRuleInfo : Component
{
    [Ui] TowerFloorRule _towerRule;

    public void SetRule(LimitBattleData[]? rules) => _towerRule.SetRules(rules);
}
