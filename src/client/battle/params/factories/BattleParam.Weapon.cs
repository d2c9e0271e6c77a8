/*
 * Reads the card's weapon and turns the points on its gauges into the unit's weapon fields.
 * CreatePlayer calls TakeWeapon before it sets the skill rows and PowerUpByWeapon after; the
 * second relies on the WeaponParam stored by the first. What a point is worth is left to
 * WeaponPoints.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// What the card's weapon adds: its abilities, and the points on its three gauges.
public sealed partial class BattleParam
{
    void TakeWeapon(CardInfo card)
    {
        (weaponID, weaponLV, weaponSkinID) = (card.weaponid, card.weaponlv, card.skin_id);
        WeaponParam = DataManager.weapon.get(card.weaponid);
        WeaponSkillParam = ValidRow(WeaponParam?.skill ?? 0);
        // A rune without an ability leaves null in its place, so the positions still match
        // rune_list.
        if (card.rune_list is [_, ..] runes)
            WeaponRuneSkillParams = [.. runes.Select(id => id < 1 ? null : ValidRow(DataManager.rune.GetRuneData(id)?.AbilityId ?? 0))];
    }

    void PowerUpByWeapon(CardInfo card)
    {
        if (WeaponParam is { } weapon)
        {
            // The flags are joined from the skill and its sub rows, but only from the six kinds
            // listed.
            if (DataManager.skill.get(weapon.skill) is { } skill)
                foreach (var row in ValidRows(skill.sub).Prepend(skill))
                    if (row.ability is ABILITY_TYPE.Bullet or CriticalFlag or ExtraFlag or HighCritical or ArtsFlag or CriticalRate)
                        weaponFlag |= row.flag;
            calc_weaponPowerup(card, (WeaponParamType)weapon.type_atk, (WeaponParamType)weapon.type_cri, (WeaponParamType)weapon.type_grd);
        }
        // This adds to what the unit has, so a second call would count the guard points twice;
        // calc_weaponPowerup only overwrites.
        guardBonus += weaponGuardBonus;
    }

    public void calc_weaponPowerup(CardInfo info, WeaponParamType type0, WeaponParamType type1, WeaponParamType type2)
    {
        var points = new WeaponPoints([(type0, info.weaponAttack), (type1, info.weaponCritical), (type2, info.weaponGuard)]);
        weaponAtk = points.calc_weaponAtk();
        weaponGuardBonus = points.calc_weaponGuard();
        weaponCriticalRate = points.calc_weaponCritical();
        weaponHeal = points.calc_weaponHeal();
        weaponHealArea = points.calc_weaponHealArea();
        weaponHP = points.calc_weaponHP();
        // Other jobs get 0, even with points on such a gauge.
        weaponContAtk = jobType is JOB_TYPE.ARCHERY or JOB_TYPE.WIZARD ? points.calc_weaponContAtk() : 0;
        weaponSkillAtk = points.calc_weaponSkillAtk();
        weaponMove = points.calc_weaponMove();
        weaponWeight = points.calc_weaponWeight();
        weaponPhysical = points.calc_weaponPhysical();
        weaponMagical = points.calc_weaponMagical();
        weaponBadStatus = points.calc_weaponBadStatus();
    }
}
