/*
 * Wraps the row of an armed super-critical shot, or no row, and gives its parameters as typed
 * values. BattleParam makes a new one when a shot is armed and goes back to None on reset, so
 * whoever holds the old one keeps its values.
 */
namespace Veylorn;

/// <summary>What an armed super-critical shot carries. It never changes, so a bullet in flight may keep it.</summary>
public sealed class cAbilitySuperCriticalBulletData(skillParameter? row)
{
    /// <summary>
    /// Used instead of null, so readers need no null test: its numbers are 0 and its names empty.
    /// </summary>
    public static readonly cAbilitySuperCriticalBulletData None = new(null);

    public skillParameter? _ability => row;
    public bool _isEffective => row is not null;
    public string bulletName => row?.str1 ?? "";
    public string effectName => row?.str2 ?? "";
    public string bulletHitName => row?.str3 ?? "";

    public float GetAttackRate() => Math.Clamp(row?.param0 ?? 0, -1, 2);
    public int GetAttackHitType() => (int)(row?.param4 ?? 0);
    public int GetAttackHitRange() => (int)(row?.param5 ?? 0);
    public float GetPushPower() => row?.param6 ?? 0;
    public float GetDebufRate() => row?.param7 ?? 0;
    public int GetAddAttackNumber() => (int)(row?.param8 ?? 0);
    public long GetAttackFlag() => row?.flag ?? 0;
}
