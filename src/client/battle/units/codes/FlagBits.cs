namespace Veylorn;

/// <summary>Flag enumerations hold bit numbers; these turn them into masks and test words for them.</summary>
public static class FlagBits
{
    public static long Bit(this ATTACK_FLAG flag) => 1L << (int)flag;
    public static long Bit(this ACTION_FLAG flag) => 1L << (int)flag;
    public static int Bit(this WEAK_FLAG flag) => 1 << (int)flag;
    public static int Bit(this EFFECT_FLAG flag) => 1 << (int)flag;
    public static int Bit(this EFFECT_DAMAGE_FLAG flag) => 1 << (int)flag;
    public static int Bit(this JOB_TYPE job) => 1 << (int)job;
    public static int Bit(this BOSS_PATTERN_FLAG flag) => 1 << (int)flag;

    public static bool Has(this long word, ATTACK_FLAG flag) => (word & flag.Bit()) != 0;
    public static bool Has(this long word, ACTION_FLAG flag) => (word & flag.Bit()) != 0;
    public static bool Has(this long word, POWERUP_FLAG flag) => (word & Constants.GetPowupFlagBit(flag)) != 0;
    public static bool Has(this int word, WEAK_FLAG flag) => (word & flag.Bit()) != 0;
    public static bool Has(this int word, EFFECT_FLAG flag) => (word & flag.Bit()) != 0;
    public static bool Has(this int word, EFFECT_DAMAGE_FLAG flag) => (word & flag.Bit()) != 0;
    public static bool Has(this int word, JOB_TYPE job) => (word & job.Bit()) != 0;
    public static bool Has(this int word, BOSS_PATTERN_FLAG flag) => (word & flag.Bit()) != 0;

    /// <summary>For the job filters of rows, in which the empty set means every job.</summary>
    public static bool Admits(this int jobs, JOB_TYPE job) => jobs == 0 || jobs.Has(job);

    /// <summary>Whether the hit is a tick of poison or crack-up.</summary>
    public static bool IsTick(this long attackFlag) => attackFlag.Has(ATTACK_FLAG.ISPOISON) || attackFlag.Has(ATTACK_FLAG.ISCRACKUP);
}
