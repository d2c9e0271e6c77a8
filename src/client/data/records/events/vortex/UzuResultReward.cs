/*
 * Carries one reward and turns it into an ArcanaInfo if its kind is in CardTypes, the table that
 * both methods share.
 */
namespace Veylorn;

/// <summary>One reward of a vortex battle, in the treasure box that shows it.</summary>
public sealed class UzuResultReward
{
    static readonly Dictionary<TreasureKind, CardType> CardTypes = new()
    {
        [TreasureKind.card] = CardType.Chara,
        [TreasureKind.chara_rf] = CardType.CharaReinforce,
        [TreasureKind.weapon_rf] = CardType.WeaponReinforce,
        [TreasureKind.weapon_ev] = CardType.WeaponEvolve,
        [TreasureKind.chara_lb] = CardType.CharaLimitBreak,
    };

    public TreasureKind type;
    public int id, val;
    public TreasureType treasure;

    public bool IsArcana() => CardTypes.ContainsKey(type);

    /// <summary>
    /// Needs IsArcana to be true first: the lookup throws KeyNotFoundException for a kind outside
    /// CardTypes.
    /// </summary>
    public ArcanaInfo ToArcana() => new(new CardInfo(id, CardTypes[type]));
}
