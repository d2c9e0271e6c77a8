namespace Veylorn;

/// <summary>A weapon as a card's weapon slot holds it.</summary>
public sealed class weaponParameter
{
    public enum SpecialtyType { NoAbility, Ability, Rune }

    public int id;
    public string name = "";
    public int rank = 1;

    /// <summary>Name of the 3D model.</summary>
    public string model = "";
    public WeaponKind type;

    /// <summary>How far each of the three strength values can rise.</summary>
    public int attackMax, criticalMax, guardMax;

    /// <summary>The skill row whose ability the weapon gives.</summary>
    public int skill;

    /// <summary>What each strength value raises, a <see cref="WeaponParamType"/>.</summary>
    public int type_atk = 1, type_cri = 2, type_grd = 3;
    public JOB_TYPE equip_type = JOB_TYPE.ALMIGHTY;

    /// <summary>Rune slots; a weapon that has any is a rune weapon.</summary>
    public int runeMax;

    public bool IsRuneWeapon() => runeMax > 0;
    public int GetRuneSlotNum() => runeMax;
    public int GetRank() => daWeapon.ConvertRank(rank);
    public int GetParameterMax() => Math.Max(Math.Max(attackMax, criticalMax), Math.Max(guardMax, 0));

    public int GetWeaponTypeIconID() => GetWeaponTypeIconID(type);

    // The icons after "every kind" start over at the icon of OTHER.
    public static int GetWeaponTypeIconID(WeaponKind kind) => kind > WeaponKind.ALL ? (int)kind - 2 : (int)kind;

    public SpecialtyType GetSpecialtyType()
    {
        if (IsRuneWeapon())
            return SpecialtyType.Rune;
        return DataManager.skill.get(skill) is { skillid: > 0, ability: not ABILITY_TYPE.NONE } row
            && row.name.Replace(@"\n", "") != ""
                ? SpecialtyType.Ability
                : SpecialtyType.NoAbility;
    }

    /// <summary>The weapon as a slot holds it before anything was strengthened.</summary>
    public WeaponData CreateInitWeaponData() => new() { weaponid = id, weaponlv = 4 };
}
