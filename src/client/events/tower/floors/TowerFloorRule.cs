namespace Veylorn;

/// <summary>The homes of which a floor wants members in the party, and how many.</summary>
public sealed class TowerFloorRule : Component
{
    [Ui] SceneObject _strip;
    [Ui] CommonRuleIcon[] _ruleIcons;
    [Ui] SceneObject[] _orObjs;
    [Ui] Label _needLabel;

    /// <summary>Only the first rule is shown.</summary>
    public void SetRules(LimitBattleData[]? rules)
    {
        var rule = rules?.FirstOrDefault()?.param;
        _strip.Active = rule is { border: not 0 };
        if (!_strip.Active)
            return;
        var homes = rule!.home ?? [];
        foreach (var (i, icon) in _ruleIcons.Index())
        {
            icon.Object.Active = i < homes.Length;
            if (icon.Object.Active)
                icon.SetHomeIcon(homes[i]);
        }
        foreach (var (i, or) in _orObjs.Index())
            or.Active = i < homes.Length - 1;
        _needLabel.Text = $"合計需要{rule.border}人";
    }
}
