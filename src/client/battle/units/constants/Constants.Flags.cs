/*
 * Works on words of flags in which a member's number is a bit position, mostly by passing on to
 * FlagBits. The Add methods return a new word and leave the caller's own alone, so the result must
 * be stored. Other methods translate between kinds of flags, from weapon to attack bit or from
 * attack to weakness, and derive the over-heal rate and the label of a bad effect.
 */
using static Veylorn.ATTACK_FLAG;

namespace Veylorn;

public static partial class Constants
{
    /// <summary>
    /// The first covers bits 22 to 30, the last bits 35 and 40 to 44. They are literals, so
    /// renumbering ATTACK_FLAG means working them out again.
    /// </summary>
    public const long sAttackFlagWeaponMask = 0x7FC00000, sAttackFlagBadStatusMask = 0x1F08000CF8F8, sOverHealFlagMask = 0x1F0800000000;

    /// <summary>The highest grade first.</summary>
    static readonly (ATTACK_FLAG Grade, float Rate)[] OverHeals =
        [(OVER_HEAL_200, 2), (OVER_HEAL_180, 1.8f), (OVER_HEAL_160, 1.6f), (OVER_HEAL_140, 1.4f), (OVER_HEAL, 1.3f), (OVER_HEAL_120, 1.2f)];

    public static long AddAttackFlag(long word, ATTACK_FLAG flag) => word | flag.Bit();
    public static bool GetAttackFlag(long word, ATTACK_FLAG flag) => word.Has(flag);
    public static long MaskAttackFlagWeapon(long word) => word & sAttackFlagWeaponMask;
    public static int AddWeakFlag(int word, WEAK_FLAG flag) => word | flag.Bit();
    public static bool GetWeakFlag(int word, WEAK_FLAG flag) => word.Has(flag);
    public static bool GetEffectFlag(int word, EFFECT_FLAG flag) => word.Has(flag);
    public static long AddActionFlag(long word, ACTION_FLAG flag) => word | flag.Bit();
    public static bool GetActionFlag(long word, ACTION_FLAG flag) => word.Has(flag);
    public static int AddJobFlag(int word, JOB_TYPE job) => word | job.Bit();
    public static bool GetJobFlag(int word, JOB_TYPE job) => word.Has(job);
    public static int AddEffDmgFlag(int word, EFFECT_DAMAGE_FLAG flag) => word | flag.Bit();
    public static bool GetEffDmgFlag(int word, EFFECT_DAMAGE_FLAG flag) => word.Has(flag);
    public static long AddPowupFlag(long word, POWERUP_FLAG flag) => word | 1L << (int)flag;
    public static bool HasPowupFlag(long word, POWERUP_FLAG flag) => word.Has(flag);
    /// <summary>
    /// NONE gives an empty mask, so HasPowupFlag is false for it whatever the word; NO_DEAD, number
    /// 1, gives 2.
    /// </summary>
    public static long GetPowupFlagBit(POWERUP_FLAG flag) => flag == POWERUP_FLAG.NONE ? 0 : 1L << (int)flag;
    public static bool HasBossPatternFlag(int word, BOSS_PATTERN_FLAG flag) => word.Has(flag);

    /// <summary>
    /// The two enumerations number their bits separately, so the match is made member by member;
    /// any other weakness gives false.
    /// </summary>
    public static bool GetWeakFlagByAttackFlag(long attackFlag, WEAK_FLAG flag) =>
        flag == WEAK_FLAG.FIRE ? attackFlag.Has(FIRE) : flag == WEAK_FLAG.ICE && attackFlag.Has(ICE);

    /// <summary>
    /// A kind without a bit gives 0, which changes nothing when combined into a word.
    /// </summary>
    public static long WeaponKind2AttackFlag(WeaponKind kind) => kind switch
    {
        WeaponKind.SWORD => WEAPON_SWORD.Bit(),
        WeaponKind.AXE => WEAPON_AXE.Bit(),
        WeaponKind.MACE => WEAPON_MACE.Bit(),
        WeaponKind.BOW => WEAPON_BOW.Bit(),
        WeaponKind.EVIL => WEAPON_EVIL.Bit(),
        WeaponKind.HOLY => WEAPON_HOLY.Bit(),
        WeaponKind.FIST => WEAPON_FIST.Bit(),
        WeaponKind.GUN => WEAPON_GUN.Bit(),
        WeaponKind.RIFLE => WEAPON_RIFLE.Bit(),
        _ => 0,
    };

    /// <summary>How far a heal with these flags may raise a unit, as a multiple of its full HP.</summary>
    public static float GetOverHealRate(long attackFlag)
    {
        // The first match wins, so with both the 120 and the 160 grade the rate is 1.6, and a unit
        // of 100 HP may reach 160.
        foreach (var (grade, rate) in OverHeals)
            if (attackFlag.Has(grade))
                return rate;
        return 1;
    }

    /// <param name="flag">A bit number of <see cref="ATTACK_FLAG"/>.</param>
    public static string GetSkillBadEffectString(int flag) => (ATTACK_FLAG)flag switch
    {
        DOWN => "暈眩",
        FREEZE => "凍結",
        POISON => "毒",
        SLOW => "緩速",
        BONE => "骨化",
        BLIND => "暗闇",
        SILENT => "封印",
        CURSE => "詛咒",
        CRACKUP => "衰弱",
        CANCEL => "重置",
        GUARD_BREAK => "防御無視",
        MINIMUM => "小型化",
        MAXIMUM => "大型化",
        SHIELD_BREAK => "盾破壊",
        DEATH_COUNT => "宣告",
        _ => "",
    };
}
