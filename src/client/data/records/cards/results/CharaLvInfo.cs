namespace Veylorn;

/// <summary>
/// A card as it was at one moment, with one of its weapon slots: result screens compare two of these,
/// because the cards themselves change while the server's answers come in.
/// </summary>
public sealed class CharaLvInfo
{
    public int lv;
    public int maxlv;
    public int atk;
    public int hp;
    /// <summary>How far the level gauge is filled, from 0 to 1.</summary>
    public float expRate;
    public int weaponid;
    public int weaponSkin;
    public int weaponlv;
    /// <summary>What the three strength values raise.</summary>
    public WeaponParamType[] weaponParam = new WeaponParamType[3];
    public int attackOpt, criticalOpt, guardOpt;
    public int[]? runes;

    /// <summary>The weapon whose model is shown.</summary>
    public int ModelID => weaponSkin >= 1 ? weaponSkin : weaponid;

    public int[]? GetRuneIds() => runes;
    public void ClearRunes() => runes = null;
    public int GetRuneSlotNum() => DataManager.weapon.get(weaponid)?.runeMax ?? 0;

    public bool IsMemoryMax() =>
        DataManager.weapon.get(weaponid) is { } weapon
        && attackOpt >= weapon.attackMax && criticalOpt >= weapon.criticalMax && guardOpt >= weapon.guardMax;

    /// <summary>Takes over a card's weapon slot, or with a negative number the equipped weapon, which knows no skin.</summary>
    public void CopyWeapon(CardInfo? info, int wepNo)
    {
        if (info is null)
            return;
        if (wepNo < 0)
        {
            (weaponid, weaponlv, runes) = (info.weaponid, info.weaponlv, info.rune_list);
            (attackOpt, criticalOpt, guardOpt) = (info.weaponAttack, info.weaponCritical, info.weaponGuard);
            wepNo = info.currentWeapon;
        }
        else if (info.WeaponReserve(wepNo) is { } slot)
        {
            (weaponid, weaponlv, runes) = (slot.weaponid, slot.weaponlv, slot.rune_list);
            (attackOpt, criticalOpt, guardOpt) = (slot.weaponAttack, slot.weaponCritical, slot.weaponGuard);
            weaponSkin = slot.skin_id;
        }
        else
        {
            return;
        }
        info.getWeaponTypeAll(wepNo, out weaponParam[0], out weaponParam[1], out weaponParam[2]);
    }

    public static bool IsCharacterLvUp(CharaLvInfo before, CharaLvInfo after) =>
        after.lv > before.lv || after.maxlv > before.maxlv;

    public static bool IsWeaponChange(CharaLvInfo before, CharaLvInfo after) => before.weaponid != after.weaponid;

    public static bool IsWeaponSkinChange(CharaLvInfo before, CharaLvInfo after) =>
        before.weaponid == after.weaponid && before.weaponSkin != after.weaponSkin;

    public static bool IsWeaponParameterUp(CharaLvInfo before, CharaLvInfo after) =>
        after.attackOpt > before.attackOpt || after.criticalOpt > before.criticalOpt || after.guardOpt > before.guardOpt;

    public static bool IsWeaponParameterSame(CharaLvInfo before, CharaLvInfo after) =>
        (before.attackOpt, before.criticalOpt, before.guardOpt) == (after.attackOpt, after.criticalOpt, after.guardOpt);
}
