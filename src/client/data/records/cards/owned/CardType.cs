/*
 * Selects the master table in which a card's id is looked up.
 */
namespace Veylorn;

public enum CardType
{
    Chara,
    WeaponEvolve,
    WeaponReinforce,
    CharaReinforce,
    CharaLimitBreak,
}
