namespace Veylorn;

/// <summary>The party's special skill as it is, beside what the next level makes of it.</summary>
public sealed class VeySkillParameterWindow : TowerWindow
{
    const int SkillId = 1;

    [Ui] VeySkillParameterView _nowParameterView, _nextParameterView;

    protected override string CloseSound => "SE_FIX";

    public void UpdateParameters()
    {
        var (skill, level) = (new VeylornSkill(), DataManager.user.player!.veylorn_power);
        skill.Initialize(null, SkillId);
        var now = VeySkillParameter.Of(level, skill);
        _nowParameterView.Initialize(now, null);
        _nextParameterView.Initialize(VeySkillParameter.Of(level + 1, skill), now);
    }
}
