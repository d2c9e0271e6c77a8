namespace Veylorn;

// The equipped weapon, whose values lie on the card itself, and the four slots it comes from.
public sealed partial class CardInfo
{
    weaponParameter? _weapon;

    /// <summary>What the strength values of each weapon slot raise, as far as the server said.</summary>
    public WeaponBP[]? weaponBP { get; private set; }

    public weaponParameter? GetCacheWeaponParam() => _weapon ??= DataManager.weapon.get(weaponid);

    public void UpdateWeaponID(int id) => (weaponid, _weapon) = (id, null);

    /// <summary>What lies in a weapon slot; a card that the server said nothing of has its character's own weapon.</summary>
    public WeaponData? WeaponReserve(int index)
    {
        if (index is < 0 or >= (int)WeaponEquipIndex.Max)
            return null;
        return index < weaponReserve?.Length
            ? weaponReserve[index]
            : cacheCharaParameter?.CacheWeaponParamerter?.CreateInitWeaponData();
    }

    /// <summary>Gives a card that the server never saw its weapon at full strength.</summary>
    public void MakeWeaponReserve()
    {
        weaponReserve ??= new WeaponData?[(int)WeaponEquipIndex.Max];
        var slot = weaponReserve[0] ??= new();
        if (weaponid < 1 && cacheCharaParameter is { } chara)
            UpdateWeaponID(chara.weaponid);
        slot.weaponid = slot.skin_id = weaponid;
        if (GetCacheWeaponParam() is not { } weapon)
            return;
        slot.weaponAttack = weaponAttack = weapon.attackMax;
        slot.weaponCritical = weaponCritical = weapon.criticalMax;
        slot.weaponGuard = weaponGuard = weapon.guardMax;
    }

    public bool IsHaveRuneWeapon()
    {
        for (var i = 0; i < (int)WeaponEquipIndex.Max; i++)
            if (WeaponReserve(i) is { } slot && DataManager.weapon.get(slot.weaponid)?.IsRuneWeapon() == true)
                return true;
        return false;
    }

    public bool isSpWeapon() => isSpWeapon(currentWeapon);
    public bool isSpWeapon(int index) => weaponBP?.ElementAtOrDefault(index) is { bpID0: not WeaponParamType.None };

    public WeaponParamType getWeaponType0() => getWeaponType0(currentWeapon);
    public WeaponParamType getWeaponType1() => getWeaponType1(currentWeapon);
    public WeaponParamType getWeaponType2() => getWeaponType2(currentWeapon);
    public WeaponParamType getWeaponType0(int index) => KindsOf(index).bpID0;
    public WeaponParamType getWeaponType1(int index) => KindsOf(index).bpID1;
    public WeaponParamType getWeaponType2(int index) => KindsOf(index).bpID2;

    public void getWeaponTypeAll(out WeaponParamType type0, out WeaponParamType type1, out WeaponParamType type2) =>
        getWeaponTypeAll(currentWeapon, out type0, out type1, out type2);

    public void getWeaponTypeAll(int index, out WeaponParamType type0, out WeaponParamType type1, out WeaponParamType type2) =>
        (type0, type1, type2) = KindsOf(index);

    WeaponBP KindsOf(int index) => isSpWeapon(index) ? weaponBP![index] : WeaponBP.Ordinary;

    /// <summary>What the equipped weapon adds to the card's attack.</summary>
    public static int GetWeaponAtk(CardInfo? info) => WeaponBonus(info, kind => kind switch
    {
        WeaponParamType.Atk_Bonus => 100,
        WeaponParamType.Atk_BonusPlus => 130,
        WeaponParamType.Atk_BonusPlus2nd => 170,
        _ => 0,
    });

    public static int GetWeaponHP(CardInfo? info) => WeaponBonus(info, kind => kind switch
    {
        WeaponParamType.Shield_MaxHp => 60,
        WeaponParamType.Shield_MaxHpPlus => 80,
        WeaponParamType.Shield_MaxHpPlus2nd => 100,
        _ => 0,
    });

    static int WeaponBonus(CardInfo? card, Func<WeaponParamType, int> worth) =>
        card?.GetCacheWeaponParam() is not { } weapon
            ? 0
            : card.weaponAttack * worth((WeaponParamType)weapon.type_atk)
                + card.weaponCritical * worth((WeaponParamType)weapon.type_cri)
                + card.weaponGuard * worth((WeaponParamType)weapon.type_grd);
}
