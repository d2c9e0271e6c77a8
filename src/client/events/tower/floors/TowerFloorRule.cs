namespace Veylorn;

/// <summary>The homes of which a floor wants members in the party, and how many.</summary>
public sealed class TowerFloorRule : Component
{
    [Ui] SceneObject _strip;
    [Ui] Grid _homes;
    [Ui] Label _needLabel;

    readonly List<CommonRuleIcon> _ruleIcons = [];

    public bool HasRule => _strip.Active;

    /// <summary>Only the first rule is shown.</summary>
    public void SetRules(LimitBattleData[]? rules)
    {
        var rule = rules?.FirstOrDefault()?.param;
        _strip.Active = rule is { border: not 0 };
        if (!_strip.Active)
            return;
        var homes = rule!.home ?? [];
        _ruleIcons.Resize(homes.Length, TowerViews.Folder + "CommonRuleIcon", _homes.Object);
        foreach (var (i, icon) in _ruleIcons.Index())
            icon.SetHomeIcon(homes[i], isLast: i == homes.Length - 1);
        _homes.Reposition();
        _needLabel.Text = $"合計需要{rule.border}人";
    }
}
