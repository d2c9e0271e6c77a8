/*
 * Passes the steps of a skill, and a kill, on to the abilities of the attacker's own side. Each
 * check method first asks IsAnswered and then walks that side, calling the matching hook on each
 * unit's BattleParam. Only checkExecSkillChainAbility changes state held by the manager: it adds
 * to _skillTimer and _skillChainBonus. EnemyGetAntiChainRateUp changes nothing and just returns a
 * sum.
 */
using static Veylorn.ABILITY_TYPE;
using System.Diagnostics.CodeAnalysis;

namespace Veylorn;

// How a side answers a kill, and a skill from its joining the chain to its start. Enemies are answered by their side in the same way.
public sealed partial class PlayerManager
{
    public const string _antiChainRateUpEffectName = "BE_AntiChainRateUp_a";

    public void checkKillPartyAbility(CharaBehavior? attacker, CharaBehavior target)
    {
        if (IsAnswered(attacker))
            foreach (var unit in Members.Fighting(attacker._type))
                unit._param.OnKilledAbilityCommon(target, attacker);
    }

    public void checkExecSkillPartyAbility(CharaBehavior? attacker, int chainNum)
    {
        if (!IsAnswered(attacker))
            return;
        foreach (var unit in Members.Fighting(attacker._type))
        {
            // A unit whose own skill is already in the chain gets no cost cut.
            if (!isSkillChained(unit))
                unit._param.StartAbilityChainCostCut(attacker, chainNum);
            unit._param.OnExecSkillAbilityCommon(attacker, chainNum);
        }
    }

    /// <summary>Once the skill's orbs are known: more time for the chain, and a higher rate for its next skill.</summary>
    public void checkExecSkillChainAbility(CharaBehavior? attacker)
    {
        if (!IsAnswered(attacker))
            return;
        // Param1 is for the chain's second skill, so with 2 in the chain param2 is read, for the
        // third. The clamp keeps a chain of 0 or a full one within the columns.
        var column = Math.Clamp(GetSkillChainNum(), 1, Constants.MAX_SKILL_CHAIN - 1);
        // Living rather than Fighting, because RaisesChain also admits members in reserve.
        foreach (var unit in Members.Living(attacker._type))
        {
            _skillTimer += unit._param.GetAbilityList(ChainTimeExtend).Sum(1);
            foreach (var row in unit._param.GetAbilityList(ChainRateUp))
                if (RaisesChain(row, unit, attacker))
                    _skillChainBonus += Math.Max(row.GetParam(column), 0);
        }
    }

    public void checkExecSkillManaGet(CharaBehavior? attacker, int chainNum)
    {
        if (IsAnswered(attacker))
            foreach (var unit in Members.Fighting(attacker._type))
                unit._param.OnExecSkillAbilityChainManaGet(attacker, chainNum);
    }

    /// <summary>What the enemies take off the party's chain bonus.</summary>
    public float EnemyGetAntiChainRateUp(int chainNum)
    {
        var sum = 0f;
        // Here the chain number includes the skill itself, so 2 reads param1; outside the range
        // the sum stays 0.
        if (chainNum is >= 2 and <= Constants.MAX_SKILL_CHAIN)
            foreach (var enemy in Members.Fighting(eCharaType.ENEMY))
                sum += enemy._param.GetAbilityList(AntiChainRateUp).Sum(chainNum - 1);
        return sum;
    }

    /// <param name="useMana">The skill's cost.</param>
    public void checkSkillPartyAbility(CharaBehavior? attacker, int useMana)
    {
        if (!IsAnswered(attacker))
            return;
        foreach (var unit in Members.Fighting(attacker._type))
        {
            AutoMotions.Answer(attacker, unit, useMana);
            unit._param.OnUseSkillAbilitySuperSkill(attacker);
            unit._param.OnUseSkillAbilityAwakening(attacker);
            unit._param.OnUseSkillAbilityHyperMode(attacker);
        }
    }

    /// <summary>
    /// The flag spares the walk for the party only; enemies are answered whatever it says.
    /// </summary>
    bool IsAnswered([NotNullWhen(true)] CharaBehavior? attacker) => attacker != null && (_bHaveSkillPartyAbility || !attacker.IsPlayer);

    /// <summary>
    /// A holder in reserve needs a param6 other than 0 and must not be a hero. A param0 below 1
    /// takes any cost, a param5 of 0 asks for the holder's own skill, and a row without job or
    /// weapon takes any attacker.
    /// </summary>
    static bool RaisesChain(skillParameter row, CharaBehavior holder, CharaBehavior attacker) =>
        (holder._isActive || row.param6 != 0 && !holder._param.isHero)
        && ((int)row.param0 < 1 || attacker._param.LastSkillUsedMana == (int)row.param0)
        && (row.param5 != 0 || attacker == holder)
        && (row.flag <= 0 && row.iParam0 < 1 || attacker._param.MatchesAny(row.iParam0, row.flag, 0));
}
