/*
 * Lays guards, enchantments and other statuses on units, and starts changes of form, field and
 * mana cycle. The usual path takes the allies that the target type allows, narrows them by job,
 * weapon or home, lets Served limit how many get it, and calls a setter on each unit's
 * _charaStatus. The chain rate is multiplied in here, before the setter is called. ShowOnServed
 * then gives the enchantments their visible effect.
 */
using static Veylorn.SkillScene;

namespace Veylorn;

// Guards, enchantments and other statuses that a skill lays on its own side; and changes of form and field.
public sealed partial class bhSkillUtil
{
    const string EnchantGutsObject = "BtEffect_SP_EnchantGuts", EnchantWeaponObject = "BtEffect_SP_EnchantWeapon";

    /// <summary>Strength at the price of poison.</summary>
    internal void Exec_DAMAGED_SUPPORT()
    {
        Support(_attacker, time: skillparam3, attack: skillparam1 * _skillChainRate, resists: skillflag);
        // The number of poison ticks is the support's time divided by the tick interval, so that
        // both run about equally long. The cast drops the rest: 10 seconds at an interval of 3
        // would give 3 ticks.
        _attacker._charaStatus.SetPoison(_attacker, (int)(skillparam3 / Constants.POISON_DMG_TIME), skillparam2 * _skillChainRate * statusAtk,
            Constants.POISON_DMG_TIME, 0, forceEffect: true);
    }

    internal void Exec_STEEL_GUARD()
    {
        foreach (var ally in (int)skillparam2 != 0 ? Allies() : [_attacker])
            ally._charaStatus.SetSteelGuard(skillparam3 * _skillChainRate);
        _step._bEndReq = true;
    }

    internal void Exec_STEEL_GUARD_MOVE()
    {
        // Only the weapon bits of the attack flags are kept. When none are left, any weapon will
        // do.
        var weapons = Constants.MaskAttackFlagWeapon(AttackSkill_AttackFlag(_attacker, skillflag, false));
        var (attack, move) = (skillparam4 * _skillChainRate, skillparam5 * _skillChainRate);
        // An ally without WeaponParam is dropped even when any weapon will do.
        var armed = Allies(skillparam3, out _).OfJobs(iparam0)
            .FindAll(ally => ally._param.WeaponParam is { } weapon && (weapons == 0 || (Constants.WeaponKind2AttackFlag(weapon.type) & weapons) != 0));
        var supports = IsSet(attack) || IsSet(move);
        // A count of 0 or less serves all who fit. The immunity to damage is given in any case,
        // the support only when attack or move has a value.
        foreach (var ally in armed.Served((int)skillparam1 <= 0, (int)skillparam1))
        {
            ally._charaStatus.SetDamageZero(skillparam2);
            if (supports)
                Support(ally, time: skillparam2, attack, move: move);
        }
        // Played once for the group, after the loop, and only when somebody fitted.
        if (supports && armed.Count > 0)
            Sfx.Play(SkillCues.Cure);
    }

    internal void Exec_REFLECTION_BARRIER()
    {
        var rate = skillparam0 * _skillChainRate;
        // The filters come before Served, so the count is spent on those who fit: a count of 2
        // with five allies, three of them fitting, is filled from those three.
        foreach (var ally in Allies(skillparam5, out _).OfJobs(iparam0).OfHome(skillparam4).Served((int)skillparam3 <= 0, (int)skillparam3))
            ally._charaStatus.setReflectionGuard(rate, rate, def: skillparam1, count: (int)skillparam2, itime: skillparam6, skillflag, skillflag1, flag1_rate: skillparam7,
                refEffect: str1, refReflectEffect: str2, refHitEffect: str0, CreateAttackEffectCtrl());
    }

    internal void Exec_ENCHANT_GUTS()
    {
        foreach (var ally in Allies(skillparam3, out var all).Served(all, (int)skillparam2))
        {
            ally._charaStatus.SetEnchantGuts(healHp: (int)skillparam4, invincibilityTime: (int)skillparam5, Effect(str1), 0, 0, 0, 0);
            ShowOnServed(ally, str0, EnchantGutsObject);
        }
    }

    internal void Exec_ENCHANT_WEAPON()
    {
        foreach (var ally in Allies(skillparam5, out var all).OfJobs(iparam0).OfHome(skillparam6).Served(all))
        {
            // The chain rate lengthens the time; the damage rate and the number of uses stay as
            // the row gives them.
            ally._charaStatus.SetEnchantWeapon(damageRate: skillparam1, effectiveTime: skillparam2 * _skillChainRate, usableCount: (int)skillparam3,
                addEffectRate: skillparam4, skillflag, skillflag1, str0, str1, str2);
            ShowOnServed(ally, str2, EnchantWeaponObject);
        }
    }

    /// <summary>The cycle tells the two kinds apart by itself.</summary>
    internal void common_Exec_MANA_CYCLE() => Param.startManaCycle(this);

    /// <summary>
    /// skillparam6 is tested with IsFinite because casting NaN or infinity to int gives no
    /// dependable value; such a value counts as 0.
    /// </summary>
    internal void Exec_CHANGE_FORM(int motionId) => _attacker._charaStatus.ChangeForm(time: skillparam0, modelName: str0,
        addAttackNum: (int)skillparam2, addAttackRevision: skillparam3, useSkillEnd: (int)skillparam4 == 1, wepHideType: (int)skillparam5,
        Effect(str1), Effect(str2), (BULLET_SE_TYPE)(float.IsFinite(skillparam6) ? (int)skillparam6 : 0), SkillType, motionId, body_scale: skillparam7);

    internal void Exec_FIELD_CHANGE()
    {
        // Only a value that is still negative after the cast means no change: 0 is a valid choice,
        // and -0.5 is cut to 0.
        if ((int)skillparam4 >= 0)
            GroundManager.Get()?.startChangeField((eFieldChangePattern)(int)skillparam0, (int)skillparam4, skillparam5, CameraPosition,
                (_attacker.ScopeObject ?? _attacker.Object).Position, _attacker, (int)skillparam1 != 0, (int)skillparam2 != 0);
    }

    internal void Exec_DO_MOTION()
    {
        // The test is needed because ShowOnServed answers an empty name with the usual power-up
        // effect.
        if (str0.Length > 0)
            ShowOnServed(_attacker, str0, "BtEffect_Do_Noting");
    }

    /// <summary>The row's effect on a unit, or the usual power-up.</summary>
    static void ShowOnServed(CharaBehavior unit, string effName, string objectName)
    {
        if (effName.Length == 0)
            BtlEffectUtil.SetEffect_PowerUp(unit);
        else if (ShowMinor(Effect(effName), unit.Position + GroundManager._vOffsetEffect, unit.BodyScale) is { } effect)
        {
            // The effect is placed first and then hung on the unit with its place kept, so the
            // offset survives and the effect moves along.
            effect.Name = objectName;
            effect.SetParent(unit.Object, keepPlace: true);
        }
    }
}
