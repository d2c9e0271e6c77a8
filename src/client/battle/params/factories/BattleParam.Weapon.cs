using static Veylorn.ABILITY_TYPE;
using static Veylorn.WeaponParamType;

namespace Veylorn;

// What the card's weapon adds: its abilities, and the points on its three gauges.
public sealed partial class BattleParam
{
    void TakeWeapon(CardInfo card)
    {
        (weaponID, weaponLV, weaponSkinID) = (card.weaponid, card.weaponlv, card.skin_id);
        WeaponParam = DataManager.weapon.get(card.weaponid);
        WeaponSkillParam = ValidRow(WeaponParam?.skill ?? 0);
        if (card.rune_list is [_, ..] runes)
            WeaponRuneSkillParams = [.. runes.Select(id => id < 1 ? null : ValidRow(DataManager.rune.GetRuneData(id)?.AbilityId ?? 0))];
    }

    void PowerUpByWeapon(CardInfo card)
    {
        if (WeaponParam is { } weapon)
        {
            if (DataManager.skill.get(weapon.skill) is { } skill)
                foreach (var row in ValidRows(skill.sub).Prepend(skill))
                    if (row.ability is ABILITY_TYPE.Bullet or CriticalFlag or ExtraFlag or HighCritical or ArtsFlag or CriticalRate)
                        weaponFlag |= row.flag;
            calc_weaponPowerup(card, (WeaponParamType)weapon.type_atk, (WeaponParamType)weapon.type_cri, (WeaponParamType)weapon.type_grd);
        }
        guardBonus += weaponGuardBonus;
    }

    public void calc_weaponPowerup(CardInfo info, WeaponParamType type0, WeaponParamType type1, WeaponParamType type2)
    {
        (WeaponParamType Kind, int Points)[] slots = [(type0, info.weaponAttack), (type1, info.weaponCritical), (type2, info.weaponGuard)];

        weaponAtk = Sum((Atk_Bonus, 100), (Atk_BonusPlus, 130), (Atk_BonusPlus2nd, 170));
        weaponGuardBonus = Sum((Def_Bonus, 30), (Def_BonusPlus, 39), (Def_BonusPlus2nd, 51), (Weight_Up, 3), (Weight_UpPlus, 4), (Weight_UpPlus2nd, 5));
        weaponCriticalRate = Sum((Cri_Bonus, 0.005f), (Cri_BonusPlus, 0.0065f), (Cri_BonusPlus2nd, 0.0085f));
        weaponHeal = Sum((Heal_Up, 1), (Heal_UpPlus, 2), (Heal_UpPlus2nd, 3));
        weaponHealArea = Sum((HealArea_Up, 0.03f), (HealArea_UpPlus, 0.04f), (HealArea_UpPlus2nd, 0.05f));
        weaponHP = Sum((Shield_MaxHp, 60), (Shield_MaxHpPlus, 80), (Shield_MaxHpPlus2nd, 100));
        weaponContAtk = jobType is JOB_TYPE.ARCHERY or JOB_TYPE.WIZARD ? Sum((Cont_Atk, 0.01f), (Cont_AtkPlus, 0.015f), (Cont_AtkPlus2nd, 0.02f)) : 0;
        weaponSkillAtk = Sum((Skill_Bonus, 0.01f), (Skill_BonusPlus, 0.015f), (Skill_BonusPlus2nd, 0.02f));
        weaponMove = Sum((Move_Up, 0.01f), (Move_UpPlus, 0.015f), (Move_UpPlus2nd, 0.02f));
        weaponWeight = Sum((Weight_Up, 0.03f), (Weight_UpPlus, 0.04f), (Weight_UpPlus2nd, 0.05f));
        weaponPhysical = Sum((PhysicalDmg_Down, 0.006f), (PhysicalDmg_DownPlus, 0.008f), (PhysicalDmg_DownPlus2nd, 0.01f));
        weaponMagical = Sum((MagicalDmg_Down, 0.006f), (MagicalDmg_DownPlus, 0.008f), (MagicalDmg_DownPlus2nd, 0.01f));
        weaponBadStatus = Sum((BadStatus_Recover, 0.015f));

        T Sum<T>(params ReadOnlySpan<(WeaponParamType Kind, T PerPoint)> grades) where T : System.Numerics.INumber<T>
        {
            var sum = T.Zero;
            foreach (var grade in grades)
                foreach (var slot in slots)
                    if (slot.Kind == grade.Kind)
                        sum += T.CreateTruncating(slot.Points) * grade.PerPoint;
            return sum;
        }
    }
}
