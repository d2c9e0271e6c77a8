/*
 * Numbers the battle types from NONE, 0, to MAX, 8.
 */
namespace Veylorn;

public enum BATTLE_TYPE
{
    NONE,
    SHORT_ATTACK,
    LONG_ATTACK,
    HEAL,
    EXPLOSION,
    MUTATE,
    MANA_BREAK,
    LONG_MANA_BREAK,
    MAX,
}
