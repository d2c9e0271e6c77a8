/*
 * Holds a pair of box indices, a lent card and its supporter, and builds from it the entry for the
 * player's own helper. An unset index is OwnHelperData.UnsetCardIndex, and
 * OwnHelperData.UpdateList fills the shared list with such pairs. CreateFriendInfo looks both
 * cards up in the current player each time, so the result follows the box as it is at the call.
 */
namespace Veylorn;

/// <summary>A card that the player lends as helper, with its bond supporter.</summary>
public sealed class HelperDuo
{
    long _baseIdx, _supporterIdx;

    public HelperDuo() : this(OwnHelperData.UnsetCardIndex, OwnHelperData.UnsetCardIndex) { }
    public HelperDuo(long baseIdx, long supporterIdx) => (_baseIdx, _supporterIdx) = (baseIdx, supporterIdx);

    public long BaseIdx { get => _baseIdx; set => _baseIdx = value; }
    public long KizunaIdx { get => _supporterIdx; set => _supporterIdx = value; }

    /// <summary>
    /// Both the unset value -1 and 0 count as no helper.
    /// </summary>
    public bool IsHelperEnable() => _baseIdx > 0;
    public bool IsSame(HelperDuo data) => _baseIdx == data._baseIdx && _supporterIdx == data._supporterIdx;
    public void DeepCopy(HelperDuo data) => (_baseIdx, _supporterIdx) = (data._baseIdx, data._supporterIdx);

    /// <summary>The player's own helper as the helper list shows it, or null when the card is gone.</summary>
    public FriendInfo? CreateFriendInfo()
    {
        if (DataManager.user.player is not { } player || player.GetCardInfoByIndex(_baseIdx) is not { } card)
            return null;
        // This writes to the card in the player's box, not to a copy, so every holder of that
        // object sees the new supporter.
        card.supporterIdx = _supporterIdx;
        // The check keeps 0 and -1 away from the lookup, which asserts on 0. With no supporter
        // found, the fields below fall back to id 0 and level 1.
        var supporter = _supporterIdx >= 1 ? player.GetCardInfoByIndex(_supporterIdx) : null;
        var favorite = Math.Max(player.favorite, 0);
        var favor = DataManager.charaFavorLv;
        return new FriendInfo
        {
            uid = DataManager.session.uid,
            lv = player.lv,
            lasttime = DataManager.getServerTime(),
            name = player.name ?? "",
            comment = player.comment ?? "",
            card = card,
            sup_cid = supporter?.ID ?? 0,
            sup_lv = supporter?.lv ?? 1,
            initiation = supporter?.ID ?? 0,
            initiation_lb = supporter?.limit_break ?? 0,
            beloved = favor.getCharaFavorVal(card.ID),
            beloved_lv = favor.GetCharaFavorLv(card.ID, false),
            favorite = new FavoriteChara
            {
                cid = favorite,
                beloved = favor.getCharaFavorVal(favorite),
                beloved_lv = favor.GetCharaFavorLv(favorite, false),
            },
            veypower_lv = player.veylorn_power,
            honor = player.honor,
            IsOwnHelper = true,
        };
    }
}
