/*
 * Numbers the bits of a pattern's flag from 0 to 15 by position, so inserting a name shifts those
 * after.
 */
namespace Veylorn;

/// <summary>Bit numbers of <see cref="BattleBossPattern.flag"/>.</summary>
public enum BOSS_PATTERN_FLAG
{
    CHANGE_FORM,
    NON_CHANGE_FORM,
    SSKILL_FULL,
    NON_SSKILL_FULL,
    BUDDY_ALIVE,
    BUDDY_DEAD,
    AWAKENING_FULL,
    NON_AWAKENING_FULL,
    SCRAP_MANA,
    BUDDY_MAIN,
    NO_HP_CHECK,
    UNION_ORDER,
    NON_UNION_ORDER,
    SYMPATHY_FLAG,
    KSYMPATHY_FLAG,
    SSYMPATHY_FLAG,
}
