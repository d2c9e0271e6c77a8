/*
 * Passes a player's card and supporter to a FriendLeaderIcon that cannot be tapped, with attack
 * and HP worked out here.
 */
namespace Veylorn;

/// <summary>The leader of a player's profile. Its values count the supporter, but not the favour.</summary>
public sealed class FriendInfoIcon : Component
{
    public const string TemplatePath = "2D/Prefab/Friend/FriendInfoIcon";

    [Ui] FriendLeaderIcon _leader;

    public void Initialize(FriendInfo? info)
    {
        if (info is null)
            return;
        _leader.Initialize(null);
        // A player without a card is shown with ID and level 0 and, from CalcStatusParam, with
        // values of 0.
        _leader.SetData(info.card?.ID ?? 0, info.sup_cid, info.card?.lv ?? 0, CalcStatusParam(info), FriendLeaderIcon.KizunaType.None, effectUsable: false);
    }

    public void SetParamStatus(FriendLeaderIcon.ParamType type) => _leader.SetParamType(type);

    public static (int Attack, int Hp) CalcStatusParam(FriendInfo info)
    {
        if (info.card is not { } card)
            return default;
        // Without a supporter the card's own values stand.
        if (info.sup_cid < 1)
            return (card.ATK, card.HP);
        var supporter = new CardInfo(info.sup_cid, CardType.Chara) { lv = info.sup_lv };
        var (leader, second) = (card.cacheCharaParameter, supporter.cacheCharaParameter);
        PartyManager.GetSupParaUpRate(supporter, PartyManager.IsHomeBounsAvailable(leader, second), info.initiation == info.sup_cid,
            PartyManager.IsCWBonusCheck(leader, second), out var atkRate, out var hpRate);
        // The rates are percentages whose fractions are dropped, and the division rounds down too:
        // an attack of 250 at rate 15 gains 3750 / 100 = 37 and becomes 287.
        return (card.ATK + (int)atkRate * card.ATK / 100, card.HP + (int)hpRate * card.HP / 100);
    }
}
