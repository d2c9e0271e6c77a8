/*
 * Numbers positions in a 64-bit word: FlagBits shifts 1 by the value, so KNOCKBACK, 3, gives the
 * mask 8, and inserting a member moves all below it.
 */
namespace Veylorn;

/// <summary>Bit numbers of a character's quirks, its Aparam.</summary>
public enum ACTION_FLAG
{
    HITSTOP,
    DEFPHYSICS,
    DEFMAGIC,
    KNOCKBACK,
    WARRIOR,
    MULTIHITGURD,
    SKILLREPEAT,
    SHORTSHOT,
    NOTBONE,
    NORMALSHADOW,
    BREAKINWALL,
    BREAKOUTWALL,
    NOBERSERK,
    NOTPUSH,
    BOSSSHOOT,
    NOTCOPY,
    NOTASHADOW,
    POS_FRONT,
    POS_MID,
    POS_BACK,
    HIT_DamageS,
    AUTO_SHORT,
    AUTO_LONG,
    AUTO_HEALER,
    MANAEXTEND,
    MAX,
}
