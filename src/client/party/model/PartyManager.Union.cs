/*
 * Keeps the characters with an ability that strengthens one of the chosen jobs, weapon kinds or
 * homes. FilterUnion gathers each character's skills and their sub skills, and
 * IsEnableUnionAbility turns the choices into bit masks and compares them with the fields that the
 * kind of ability uses. One hit in any group is enough.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// The search for abilities that strengthen a job, a kind of weapon or a home.
public sealed partial class PartyManager
{
    /// <summary>
    /// Bits 0 to 4 set. A strength ability with exactly this value passes whatever jobs are chosen,
    /// even none.
    /// </summary>
    const int AllJobs = 0b11111;

    /// <summary>Attack flags name the kinds of weapon from this bit on, in the order of the filter's buttons.</summary>
    const int FirstWeaponBit = 22;

    /// <summary>
    /// The first skill of a character is skipped, and sub skills are followed one level deep only.
    /// </summary>
    public static List<MemberData> FilterUnion(List<MemberData> list, AbilityFilterInfo union)
    {
        var jobs = union.GetFilterIdList(FilterUnionGroup.UnionJob);
        var weapons = union.GetFilterIdList(FilterUnionGroup.UnionWeapon);
        var homes = union.GetFilterIdList(FilterUnionGroup.UnionHome);
        return list.FindAll(OfCharacter(chara => !union.IsFiltered()
            || Skills(chara.skillid.Skip(1)).SelectMany(skill => Skills(skill.sub ?? []).Prepend(skill)).Any(skill => IsEnableUnionAbility(skill, jobs, weapons, homes))));
    }

    public static bool IsEnableUnionAbility(skillParameter skill, List<int> jobs, List<int> weapons, List<int> homes)
    {
        // Jobs 0 and 2 give the mask 0b101. An empty choice gives 0, which matches no bit.
        var (jobMask, homeMask, weaponFlags) = (Mask(jobs), Mask(homes), ConvertWeaponAttackFlag(weapons));
        return skill.ability switch
        {
            StrengthJob or StrengthJob2 => skill.iParam0 == AllJobs || Job(skill.iParam0),
            UnionJob => Job(skill.iParam0),
            StrengthWeapon or UnionWeapon => Weapon(skill.flag),
            StrengthHome => Home(skill.param0),
            UnionHome => Home(skill.param8),
            UnionCount => Weapon(skill.flag | skill.flag1) || Job(skill.iParam0) || Job(skill.iParam1)
                || (skill.param8 >= 1 || skill.param9 >= 1) && ((HomeBits((int)skill.param8) | HomeBits((int)skill.param9)) & homeMask) != 0,
            UnionNewGeneration => Weapon(skill.flag) || Job(skill.iParam0) || Home(skill.param9),
            _ => false,
        };

        bool Job(int bits) => bits >= 1 && (bits & jobMask) != 0;
        bool Weapon(long flags) => (flags & weaponFlags) != 0;
        // A packed 30201 names homes 1, 2 and 3 and becomes 0b1110; a value below 1 names none.
        bool Home(float packed) => packed >= 1 && (HomeBits((int)packed) & homeMask) != 0;
        static int Mask(List<int> numbers) => numbers.Aggregate(0, (mask, number) => mask | 1 << number);
    }

    /// <summary>
    /// The third kind in FilterWeaponKinds, at position 2, sets bit 24, as + binds before the
    /// shift. Unlisted kinds must go first, or their position of -1 would set bit 21.
    /// </summary>
    public static long ConvertWeaponAttackFlag(List<int> weapons) =>
        weapons.Select(kind => FilterWeaponKinds.IndexOf((WeaponKind)kind)).Where(at => at >= 0).Aggregate(0L, (flags, at) => flags | 1L << FirstWeaponBit + at);

    /// <summary>One number names up to three homes, two digits each.</summary>
    static int HomeBits(int packed) => 1 << packed % 100 | (packed >= 100 ? 1 << packed / 100 % 100 : 0) | (packed >= 10000 ? 1 << packed / 10000 % 100 : 0);

    static IEnumerable<skillParameter> Skills(IEnumerable<int> ids) => ids.Where(id => id > 0).Select(DataManager.skill.get).OfType<skillParameter>();
}
