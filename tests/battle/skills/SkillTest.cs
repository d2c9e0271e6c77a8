using Veylorn.Desktop;

namespace Veylorn.Tests;

/// <summary>Two of the party and four dummies on the practice field of <see cref="SampleSkill"/>. A rate of 1 deals 500.</summary>
public abstract class SkillTest : BattleTest
{
    (CharaBehavior Unit, int Hp)[] _before = [];

    public static TheoryData<SKILL_TYPE> Kinds => [.. Enum.GetValues<SKILL_TYPE>().Where(static kind => (int)kind is >= 0 and <= 119 and not 48).Distinct()];

    protected CharaBehavior User { get; private set; } = null!;
    protected static CharaBehavior Partner => Party[1];
    protected bool IsUsing => User && User._behaviorArray.ElementAtOrDefault(User._behaviorIndex)?.mode == eBehaviorMode.Skill;

    /// <summary>The HP won or lost by the party, then by the dummies.</summary>
    protected int[] Changes => [.. _before.Select(static one => one.Unit._param.hp - one.Hp)];

    protected static SampleSkill Sample(SKILL_TYPE kind) => SampleSkills.All.Single(skill => skill.Kind == kind);

    protected void Practise(SampleSkill skill)
    {
        Open(skill.Enter());
        Stage.WaitUntil(static () => SampleSkill.IsReady, Patience);
        User = skill.Arrange();
        _before = [.. Party.Concat(Enemies).Select(static unit => (unit, unit._param.hp))];
    }

    protected void Use(float chain = 1, float seconds = 3)
    {
        User.RequestSkill(chain);
        Play(seconds);
    }

    /// <summary>Uses it with a tap every 1.2 seconds, for the kinds that wait for one.</summary>
    protected void UseAndTap(int taps, Action watch)
    {
        User.RequestSkill(1);
        for (var tick = 1; tick <= taps * 6 && User && Battle.battleSeq == eBattleSeq.Battle; tick++)
        {
            Play(0.2f);
            watch();
            if (tick % 6 == 0 && User)
                SampleSkill.Touch(User);
        }
    }
}
