namespace Veylorn;

/// <summary>Turns hits that carry certain flags into heals.</summary>
internal sealed class cAbilityFlagAbsorbWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row)
{
    /// <summary>Who absorbs poison absorbs its ticks, too.</summary>
    public long Flag { get; } = row.flag
        | (row.flag.Has(ATTACK_FLAG.POISON) ? ATTACK_FLAG.ISPOISON.Bit() : 0)
        | (row.flag.Has(ATTACK_FLAG.CRACKUP) ? ATTACK_FLAG.ISCRACKUP.Bit() : 0);
}
