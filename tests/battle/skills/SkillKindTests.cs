using Veylorn.Desktop;
using Veylorn.Engine;

namespace Veylorn.Tests;

public class SkillKindTests : BattleTest
{
    public static TheoryData<SKILL_TYPE> Kinds => [.. SampleSkills.All.Select(static skill => skill.Kind)];

    [Theory, MemberData(nameof(Kinds))]
    public void Every_kind_acts_and_ends(SKILL_TYPE kind)
    {
        var skill = Array.Find(SampleSkills.All, skill => skill.Kind == kind)!;
        Open(skill.Enter());
        Stage.WaitUntil(static () => SampleSkill.IsReady, Patience);
        var user = skill.Arrange();
        var hp = Battle.GetMemberList(eCharaType.ALL).Select(u => (u, u._param.hp)).ToList();
        user.RequestSkill(1);
        for (var i = 0; i < 8; i++) { Play(1.2f); SampleSkill.Touch(user); }
        File.AppendAllText("/tmp/skills/kinds.txt", $"{(int)kind} {kind} {string.Join(",", hp.Select(h => h.u._param.hp - h.hp))} {user._behaviorArray.ElementAtOrDefault(user._behaviorIndex)?.mode} {user.Position}\n");
    }
}
