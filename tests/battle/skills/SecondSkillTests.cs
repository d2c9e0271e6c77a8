/*
 * Checks that characters with a second skill use it at the right moment and that it has its
 * effect. Skills maps each character to a moment and a condition; the theory runs once for each
 * key, sets the moment up, compares the name of the next skill with the usual one, fires it and
 * waits until the condition holds. The conditions read the static state of the running battle,
 * with the tested character at the head of the party.
 */
using Veylorn.Desktop;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

/// <summary>Characters of the sample world who use another skill when its moment has come.</summary>
public sealed class SecondSkillTests : HudTest
{
    /// <summary>
    /// Fresh means that the second skill is due without any preparation. The others stand for half
    /// HP, four orbs of the user's job, and a fellow's skill fired just before.
    /// </summary>
    enum Moment { Fresh, Hurt, WithOrbs, InChain }

    /// <summary>One has others join in, two wait for a tap.</summary>
    const int Hunter = 1015, Woodcutter = 1201, Postman = 1316;

    /// <summary>The second link of a chain is a tenth stronger.</summary>
    const float Chained = 1.1f;

    /// <summary>
    /// The conditions are functions, so they are evaluated anew at each check of the wait. The list
    /// patterns follow the party order and need exactly four units; a 1 means no bonus. For 1029
    /// the last two must reach 1 + 0.3 × 1.1 = 1.33.
    /// </summary>
    static readonly Dictionary<int, (Moment When, Func<bool> Works)> Skills = new()
    {
        [1006] = (Moment.Fresh, static () => HasPaid(0.1f) && Enemies.TrueForAll(static foe => Lost(foe) >= 0.5f * User._param.hpMax)),
        [1202] = (Moment.Fresh, static () => HasPaid(0.1f) && Enemies.Exists(static foe => Lost(foe) >= 1.2f * User._param.hpMax)),
        [1005] = (Moment.Hurt, static () => Supports is [1.4f, 1, 1, 1] && User._charaStatus._support_ShieldFlag.Has(ATTACK_FLAG.FIRE)),
        [Hunter] = (Moment.Hurt, static () => Party[1]._bSkillAction),
        [1018] = (Moment.Hurt, static () => Mana.GetCurrentJobManaNum() >= 3),
        [1028] = (Moment.Hurt, static () => PowerUps is [1.3f, 1.3f, 1, 1]),
        [1035] = (Moment.Hurt, static () => Enemies.Exists(static foe => foe._charaStatus.getCurseDamage() == 200)),
        [Woodcutter] = (Moment.Hurt, static () => Enemies.TrueForAll(static foe => Lost(foe) >= 5 * User._param.skillAtk)),
        [Postman] = (Moment.Hurt, static () => Enemies.Exists(static foe => Lost(foe) >= 3 * User._param.skillAtk)),
        [1319] = (Moment.Hurt, static () => User._charaStatus is { isChangedForm2: true } status && status.GetAddAttackNum() == 1),
        [1026] = (Moment.WithOrbs, static () => Supports is [1, 1.5f, 1, 1]),
        [1312] = (Moment.WithOrbs, static () => Supports is [1, 1.4f, 1.4f, 1.4f]),
        [1029] = (Moment.InChain, static () => Supports is [1, 1, 1 + 0.3f * Chained, 1 + 0.3f * Chained]),
        [1030] = (Moment.InChain, static () => PowerUps is [1, 1, 1 + 0.35f * Chained, 1]),
    };

    public static TheoryData<int> Owners => [.. Skills.Keys];

    static CharaBehavior User => Party[0];
    static float[] Supports => [.. Party.Select(static unit => unit._charaStatus._support_SupportAttack)];
    static float[] PowerUps => [.. Party.Select(static unit => unit._charaStatus.Support2._attackNormal)];

    /// <summary>The others are an archer from the same wood as 1028 and 1015, a warrior with an axe and a knight.</summary>
    [Theory, MemberData(nameof(Owners))]
    public void A_second_skill_waits_for_its_moment_and_does_what_it_says(int cid)
    {
        var (moment, works) = Skills[cid];
        Start([cid, Bow, 1005, Spear], Wave(Enemy(hp: 100000, attack: 1), Enemy(hp: 100000, attack: 1, column: 1)));
        Stage.WaitUntil(static () => Enemies.Count == 2 && Enemies.TrueForAll(static foe => foe.CanBeFound), Patience);
        // Puts both foes one unit in front of the user, so that either is within reach of the
        // skill.
        foreach (var foe in Enemies)
            foe.Position = User.Position with { X = User.Position.X - 1 };
        // Only the skill shall count.
        foreach (var friend in Party.Where(unit => unit != User && cid != Hunter))
            friend._charaStatus.SetStop(null, 100, 0, true);
        // Has to be read before the moment is set up, as it is what the later name is compared
        // with.
        var usual = NextSkill();

        if (moment == Moment.Hurt)
            User._param.hp = User._param.hpMax / 2;
        for (var orb = 0; orb < 4 && moment == Moment.WithOrbs; orb++)
            Mana.ProduceManaForce(ManaIcon.transELEMENT_TYPE_FLAG(Constants.GetJobMana(User._param.jobType)), isBoost: false);
        // The knight's skill is the first link, which makes the user's the second and thus a tenth
        // stronger.
        if (moment == Moment.InChain)
            PlayerManager.Get()!.ExecSkill(Party[3], isUsedExRes: false);
        // For a Fresh character the name must stay the same, as nothing was changed; for the
        // others it must differ.
        Assert.Equal(moment != Moment.Fresh, NextSkill() != usual);

        PlayerManager.Get()!.ExecSkill(User, isUsedExRes: false);
        if (cid is Woodcutter or Postman)
        {
            // Gives the skill time to reach the point where it waits for a touch; a touch any
            // sooner might not count.
            Play(4);
            SampleSkill.Touch(User);
        }
        Stage.WaitUntil(works, 25);
    }

    static string NextSkill() => BtlCharaUtil.GetExecSkillInfo(User).name;
    static int Lost(CharaBehavior unit) => unit._param.hpMax - unit._param.hp;
    /// <summary>
    /// The share is cut to whole HP: a tenth of 1255 counts as 125.
    /// </summary>
    static bool HasPaid(float share) => Lost(User) >= (int)(share * User._param.hpMax);
}
