/*
 * Runs the ability effects of a death from three entry points, each called on a different
 * BattleParam. deathEnemy handles mana, cost and auto skills for the killer; OnKilledAbilityCommon
 * updates the side's modes and then, for the killer alone, the kill count, funnels, form time and
 * buddy works; OnDeadAbilityCommon lets the dead unit support its side and drop mana. The row
 * parameters set the amounts, and several of them scale with normalAtk.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// What a death sets off: for the killer, for the killer's side and for the dead unit.
public sealed partial class BattleParam
{
    const int MostDroppedOrbs = 8;

    public int _nKillNum;

    /// <summary>On the killer.</summary>
    public void deathEnemy(CharaBehavior enemy, eDamageType damageType)
    {
        manaCycleEnemyCount(enemy);
        OnExecSkillAbilityKillManaGet(damageType);
        OnExecSkillAbilityKillCostCut(damageType);
        ExecAutoSkill(AutoSkillFlag.Kill);
    }

    /// <summary>On every unit of the killer's side.</summary>
    public void OnKilledAbilityCommon(CharaBehavior target, CharaBehavior attacker)
    {
        OnKilledAbilitySuperSkill(attacker);
        OnKilledAbilityAwakening(attacker);
        OnKilledAbilityHyperMode(attacker);
        // The modes above react to a kill by anyone on the side; what follows belongs to the
        // killer only.
        if (attacker._param != this)
            return;
        // Raised before the buddy works run, so they receive a count that includes this kill: 1
        // for the first.
        _nKillNum++;
        OnKilledAbilityCreateFunnel(target);
        if (GetAbilityList(ChangeFormUp).Sum(9) is not 0 and var seconds)
            charaStat.AddChangeFormTime(seconds);
        foreach (var work in Works<cAbilityBuddyKillUpWork>())
            work.OnKill(_nKillNum);
    }

    /// <summary>On the dead unit.</summary>
    public void OnDeadAbilityCommon(CharaBehavior? attacker, eDamageType damageType)
    {
        OnDeadAbilityDeadPlus();
        OnDeadAbilityDeadPlusCID();
        if (attacker != null)
            OnDeadAbilityDropMana(attacker, damageType);
    }

    void OnKilledAbilityCreateFunnel(CharaBehavior target)
    {
        var unit = myCharaBehavior;
        foreach (var row in GetAbilityList(AddFunnel))
        {
            if ((int)row.param0 <= 0)
                continue;
            var funnels = unit.FunnelCtrlBase != null ? unit.FunnelCtrlBase : unit.createFunnelCtrl(unit, row.skillid);
            // Without a template no row can make a funnel, so this leaves the method instead of
            // moving on to the next row.
            if (BattleEffectManager.getBullet_MAGIC_CIRCLE(this) is not { } template)
                return;
            for (var i = 0; i < (int)row.param0; i++)
            {
                var funnel = Bullet.Create<FunnelBullet>("funnel_bullet");
                // Damage is a share of the killer's normalAtk: param2 of 0.5 with 301 gives 150.5,
                // rounded down to 150. The funnel is given the dead unit's position.
                funnel.Initialize(BattleEffectManager.Get()?.Instantiate(template), unit, _CharaType, SaturationUtils.FloorToInt(row.param2 * normalAtk),
                    row.flag | ATTACK_FLAG.GUARDABLE.Bit(), 0, eDamageType.Skill, row.param1, target.Position, (int)skillparam5);
                funnels.addFunnel(funnel);
            }
        }
    }

    void OnDeadAbilityDeadPlus()
    {
        foreach (var row in GetAbilityList(DeadPlus))
        {
            foreach (var unit in Members.Fighting(_CharaType))
            {
                unit._charaStatus.SetSupport_noCheckTime(null, row.param1, row.param3, 0, 0, row.param2, 0, 0, 0, row.param5);
                unit.Heal(SaturationUtils.CastToInt(row.param4 * normalAtk), healer: myCharaBehavior);
            }
            // Outside the unit loop, so mana comes once for each row, however many units were
            // helped.
            ProduceOwnMana((int)row.param0);
        }
    }

    void OnDeadAbilityDeadPlusCID()
    {
        foreach (var row in GetAbilityList(DeadPlusCID))
            foreach (var unit in Members.Fighting(_CharaType))
            {
                // The unit has to match one of three ids; param6 to param8 are alternatives.
                if (unit._param.cid is var id && id != (int)row.param6 && id != (int)row.param7 && id != (int)row.param8)
                    continue;
                unit.Support(null, row, row.SupportFrom(1), row.param5);
                // The sign of param4 chooses the effect: 50 heals 50, -50 deals 50 Force damage,
                // and 0 leaves only the support.
                if (row.param4 > 0)
                    unit.Heal((int)row.param4, healer: myCharaBehavior);
                else if (row.param4 < 0)
                    CharaBehavior.AttackOther(eDamageType.Force, unit, (int)-row.param4, 0, row.flag);
            }
    }

    void OnDeadAbilityDropMana(CharaBehavior killer, eDamageType damageType)
    {
        foreach (var row in GetAbilityList(DropMana))
        {
            // A param0 of 0 or less means a certain drop, not an impossible one, which is why it
            // is tested before Draws.
            if ((int)row.param2 == 1 && damageType != eDamageType.Skill || !killer._param.Matches(row.iParam1) || row.param0 > 0 && !Draws(row.param0))
                continue;
            // The two branches treat a large count differently: 12 is cut to 8 for scrap orbs, but
            // in the other branch anything outside 1 to 8 becomes 1.
            if ((int)row.param3 > 0)
                DropOrbs((int)ELEMENT_TYPE_FLAG.SCRAP, Math.Min((int)row.param3, MostDroppedOrbs));
            else
                ProduceManaFromField(row.iParam0, (int)row.param1 is >= 1 and <= MostDroppedOrbs and var count ? count : 1);
        }
    }
}
