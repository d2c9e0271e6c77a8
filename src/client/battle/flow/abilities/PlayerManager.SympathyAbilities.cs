/*
 * Works out which members answer an attacker's sympathy skill and carries the answers out.
 * preUpdateSympathyyAbility comes first, because it advances the count that can make an orb work
 * due. checkHaveSympathyyAbility then tells whether one member would answer, and
 * checkSympathyySkillAbility applies the supports, the motion skill and the orbs. Those two share
 * AnsweringRows, so a change to its conditions alters both the faces shown and the effects given.
 */
using static Veylorn.ABILITY_TYPE;
using System.Diagnostics.CodeAnalysis;

namespace Veylorn;

// How the party answers a sympathy skill.
public sealed partial class PlayerManager
{
    /// <summary>The kinds that answer with a support and a heal. They differ only in what their param9 asks for.</summary>
    static readonly ABILITY_TYPE[] SympathySupports = [SAutoMotion, SAutoMotionField, SAutoMotionWave, SAutoMotionChain, SAutoMotionMana];

    public void checkSympathyySkillAbility(CharaBehavior? attacker, int useMana)
    {
        if (!IsSympathyAnswered(attacker))
            return;
        foreach (var holder in Members.Living(eCharaType.PLAYER))
        {
            if (holder is not { haveSympathyAbility: true, _param: { isHero: false } param })
                continue;
            // The rows come lazily: each is tested only after the one before it has been carried
            // out, so changing _listSkill in this loop would disturb the walk.
            foreach (var row in AnsweringRows(attacker, holder, useMana))
                subExecSympathyAbility_common(holder, row);
            if (param.checkAbility_SAutoMotionSkill(attacker, GetSkillChainNum()))
                param.execAbility_SAutoMotionSkill(attacker, GetSkillChainNum());
            // Pays at most one due work for each holder and skill. Works that are not due are
            // passed over, and a second due one is left for a later call.
            foreach (var work in param.Works<cAbilitySAutoMotionManaGetWork>())
            {
                if (!work.IsDue)
                    continue;
                work.Pay();
                break;
            }
        }
    }

    /// <summary>Whether a member would answer; the cut-in shows the faces of those that will.</summary>
    public bool checkHaveSympathyyAbility(CharaBehavior? attacker, CharaBehavior? target, int useMana) =>
        IsSympathyAnswered(attacker) && target != null && target is { IsAlive: true, haveSympathyAbility: true, _param: { isHero: false } param }
        && (AnsweringRows(attacker, target, useMana).Any() || param.checkAbility_SAutoMotionSkill(attacker, GetSkillChainNum())
            || param.GetAbilityWorkSAutoMotionManaGet is { IsDue: true });

    /// <summary>Counts the skill before its cut-in, so that a member whose count it completes is shown.</summary>
    public void preUpdateSympathyyAbility(CharaBehavior? attacker)
    {
        if (!IsSympathyAnswered(attacker))
            return;
        // Counts only the one work that the getter returns, and leaves it alone once used up. The
        // holder's count is raised before it is passed on, so 2 arrives as 3. A param0 of 0 counts
        // only the holder's own skills, 2 only those of others, and other values both.
        foreach (var holder in Members.OnField(eCharaType.PLAYER))
            if (!holder._heroWork._bHero && holder._param.GetAbilityWorkSAutoMotionManaGet is { IsUsedUp: false } work
                && countAbility_SAutoMotionManaGet(attacker, holder, work.Row))
                holder._param.changeNumSAutoMotionManaGet(++holder.SympathySkillCount);
    }

    /// <summary>
    /// Relies on the boolean cached by PartyAbilityCheck, so that has to run first. A null, dead or
    /// enemy attacker gets no answer; the attribute lets callers use the attacker without another
    /// null test.
    /// </summary>
    bool IsSympathyAnswered([NotNullWhen(true)] CharaBehavior? attacker) =>
        _bHaveSympathySkillAbility && attacker != null && attacker is { IsAlive: true, IsPlayer: true };

    /// <summary>
    /// Rows come in the order of SympathySupports, not in that of the holder's list. An inactive
    /// holder skips rows with param0 of 0, which would reach only itself.
    /// </summary>
    IEnumerable<skillParameter> AnsweringRows(CharaBehavior attacker, CharaBehavior holder, int useMana) =>
        from kind in SympathySupports
        from row in holder._param._listSkill
        where row.ability == kind && (holder._isActive || (int)row.param0 != 0) && IsAskedFor(row, attacker, useMana)
        select row;

    /// <summary>
    /// What param9 means depends on the kind. For SAutoMotionChain, 2 fits a chain number of 3. For
    /// SAutoMotionMana, a skill that used 0 orbs counts as 1. For SAutoMotionWave, 0 asks for the
    /// first wave, taken as given without an EnemyManager, 1 for a boss wave and 2 for any other;
    /// further values fall through to the last arm and always pass.
    /// </summary>
    bool IsAskedFor(skillParameter row, CharaBehavior attacker, int useMana) => (row.ability, (int)row.param9) switch
    {
        (SAutoMotion, var home) => attacker._param.Matches(row.iParam0, BattleParam.WeaponsOf(row), home),
        (SAutoMotionField, var stage) => BattleParam.IsTargetStage(stage),
        (SAutoMotionWave, 0) => EnemyManager.Get()?.IsGameFirstWave ?? true,
        (SAutoMotionWave, 1) => BattleParam.IsBossWave,
        (SAutoMotionWave, 2) => !BattleParam.IsBossWave,
        (SAutoMotionChain, var step) => GetSkillChainNum() - 1 == step,
        (SAutoMotionMana, var orbs) => (useMana == 0 ? 1 : useMana) == orbs,
        _ => true,
    };

    /// <summary>By param0 it reaches the holder (0), everybody (1) or the others (2).</summary>
    static void subExecSympathyAbility_common(CharaBehavior holder, skillParameter row)
    {
        // Built once, and the same data is handed to each unit reached.
        var data = AutoMotions.SupportOf(row, critical: 7);
        foreach (var unit in Members.OnField(eCharaType.PLAYER))
        {
            // A param0 other than 0, 1 or 2 reaches nobody, since the holder needs 0 and the
            // others need 2.
            if ((int)row.param0 != 1 && (int)row.param0 != (unit == holder ? 0 : 2))
                continue;
            AutoMotions.Heal(unit, holder, row.param5, row.flag | row.flag1);
            unit._charaStatus.setSupport3(holder, row, row.skillid, row.ability, SKILL_TYPE.NONE, data, row.param6, false);
        }
    }

    // Here 1 is outside and 2 inside a boss wave: the other way round than for the supports.
    static bool countAbility_SAutoMotionManaGet(CharaBehavior attacker, CharaBehavior holder, skillParameter row) =>
        attacker._param.Matches(row.iParam0, BattleParam.WeaponsOf(row), row.param6)
        && (int)row.param0 != (attacker == holder ? 2 : 0) && (int)row.param4 != (BattleParam.IsBossWave ? 1 : 2);
}
