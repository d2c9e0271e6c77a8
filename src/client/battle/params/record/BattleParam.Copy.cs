/*
 * Turns one unit into a fighting copy of another, in two steps. CopyBuild assigns the build field
 * by field, then gives the copy its own move controls, skill array and healer buff list, so that
 * the two units can change these independently. Each move control starts with the use count that
 * its counterpart has at that moment and counts for itself from there. RestartAbilities then sets
 * the abilities up for the new rows. Nothing here discovers fields by itself, so a new field that
 * shapes how a unit fights has to be added to CopyBuild by hand.
 */
namespace Veylorn;

public sealed partial class BattleParam
{
    /// <summary>Takes over all that makes another unit fight as it does, but for its HP. <see cref="RestartAbilities"/> must follow.</summary>
    internal void CopyBuild(BattleParam from)
    {
        (cid, lv, _CharaParameter, hpflag, Aparam) = (from.cid, from.lv, from._CharaParameter, from.hpflag, from.Aparam);
        (jobType, battleType, moveType, genderType) = (from.jobType, from.battleType, from.moveType, from.genderType);
        (modelName, boneType, motionID, effectFlag, gaugeoffset) = (from.modelName, from.boneType, from.motionID, from.effectFlag, from.gaugeoffset);

        (normalAtk, skillAtk, attackFlag, weaponTypeAttackFlag) = (from.normalAtk, from.skillAtk, from.attackFlag, from.weaponTypeAttackFlag);
        (revision, atknumber, CRIrevision, CRInumber) = (from.revision, from.atknumber, from.CRIrevision, from.CRInumber);
        (attackSpeed, moveSpeed, fieldMoveSpeed, shotSpeed) = (from.attackSpeed, from.moveSpeed, from.fieldMoveSpeed, from.shotSpeed);
        (criticalRate, guardRate, guardBonus, bodyRadius, attackRadius) = (from.criticalRate, from.guardRate, from.guardBonus, from.bodyRadius, from.attackRadius);
        (weakFlag, defphysics, defmagic) = (from.weakFlag, from.defphysics, from.defmagic);
        (UseShield, HaveShield, ShieldLife, ShieldNodeIndex) = (from.UseShield, from.HaveShield, from.ShieldLife, from.ShieldNodeIndex);

        (weaponID, weaponSkinID, weaponLV, WeaponParam, WeaponSkillParam) = (from.weaponID, from.weaponSkinID, from.weaponLV, from.WeaponParam, from.WeaponSkillParam);
        (weaponAtk, weaponFlag, weaponGuardBonus, weaponCriticalRate) = (from.weaponAtk, from.weaponFlag, from.weaponGuardBonus, from.weaponCriticalRate);
        (weaponHeal, weaponHealArea, weaponHP, weaponContAtk) = (from.weaponHeal, from.weaponHealArea, from.weaponHP, from.weaponContAtk);
        (weaponSkillAtk, weaponMove, weaponWeight) = (from.weaponSkillAtk, from.weaponMove, from.weaponWeight);
        (weaponPhysical, weaponMagical, weaponBadStatus) = (from.weaponPhysical, from.weaponMagical, from.weaponBadStatus);

        (atvSkillID, skillCost, skillText, skillflag, skillflag1) = (from.atvSkillID, from.skillCost, from.skillText, from.skillflag, from.skillflag1);
        (skillparam0, skillparam1, skillparam2, skillparam3) = (from.skillparam0, from.skillparam1, from.skillparam2, from.skillparam3);
        (skillparam4, skillparam5, skillparam6, skillparam7) = (from.skillparam4, from.skillparam5, from.skillparam6, from.skillparam7);
        (skillparam8, skillparam9, iparam0, iparam1) = (from.skillparam8, from.skillparam9, from.iparam0, from.iparam1);
        (str0, str1, str2, str3, str4, str5) = (from.str0, from.str1, from.str2, from.str3, from.str4, from.str5);
        (SPMotionName, SPChargeMotionName, SPChargeTime) = (from.SPMotionName, from.SPChargeMotionName, from.SPChargeTime);
        (firstautoSkill, autoSkill, firstdamageautoSkill, damageautoSkill) = (from.firstautoSkill, from.autoSkill, from.firstdamageautoSkill, from.damageautoSkill);
        (skillAtkRate, skillMovRate, skillDefRate) = (from.skillAtkRate, from.skillMovRate, from.skillDefRate);
        (skillCriticalRate, skillCriticalDamage) = (from.skillCriticalRate, from.skillCriticalDamage);

        (pattern0, pattern1, pattern2, pattern3, pattern4) = (from.pattern0, from.pattern1, from.pattern2, from.pattern3, from.pattern4);
        (pattern5, pattern6, pattern7, pattern8) = (from.pattern5, from.pattern6, from.pattern7, from.pattern8);
        // A copy must not use up its original's limited moves.
        setListPattern(from._listPattern.Select(static move => new BossPatternCtrl(move._pattern) { _useNum = move._useNum }));
        // getListSkill returns the other unit's array, including rows that joined during the
        // battle, and setListSkill copies it. The row objects stay shared, but their conditions
        // are tested against this unit's own HP and state. The index still describes the former
        // rows after this line, which is why ability queries must wait for the restart.
        setListSkill(from.getListSkill());
        setHealerParam(from.getHealerParam());
        // A new list with the same entries: what is added to or removed from one unit's buffs
        // later does not show up in the other's.
        _healerBuffParamList = [.. from._healerBuffParamList];
    }

    /// <summary>
    /// Needs the rows to be in _listSkill already, so call it after CopyBuild and not before.
    /// </summary>
    public void RestartAbilities()
    {
        setupAbility();
        // Reset last, so the count starts from 0 whatever the setup has done to it.
        _nUpdateCount = 0;
    }
}
