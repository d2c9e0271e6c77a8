/*
 * Decides which room goods a character has earned and which of them are still to be fetched,
 * asking the player's current data on each call. The index methods lead into one switch over the
 * goods type, where a type it doesn't list counts as not earned. Earned and received are separate
 * questions: the first looks at the player's progress, the second at the interior data, and the
 * receivable count joins the two.
 */
namespace Veylorn;

// The four things for the home room that a character earns for the player.
public sealed partial class charaParameter
{
    const int GoodsNum = (int)InteriorDefine.CharaGoodsType.Max;

    /// <summary>Which goods the player has earned, in the caller's buffer.</summary>
    public Span<bool> GetGoodsConditionClearedFlags(Span<bool> buffer)
    {
        // A buffer shorter than GoodsNum throws here.
        for (var i = 0; i < GoodsNum; i++)
            buffer[i] = IsGoodsConditionCleared(i);
        return buffer[..GoodsNum];
    }

    public bool IsGoodsConditionCleared(int index) => IsGoodsConditionClearedFlags((InteriorDefine.CharaGoodsType)index);

    public bool IsGoodsConditionClearedFlags(InteriorDefine.CharaGoodsType goodsType)
    {
        if (DataManager.user.player is not { } player || !player.IsOwnedCard(cid))
            return false;
        return goodsType switch
        {
            InteriorDefine.CharaGoodsType.Tapestry =>
                DataManager.charaFavorLv.GetCharaFavorLv(cid) >= InteriorDefine.TapestryBelovedRequirement,
            InteriorDefine.CharaGoodsType.Figure1 => HasLimitBreaks(player, limit_break / 2),
            InteriorDefine.CharaGoodsType.Figure2 => HasLimitBreaks(player, limit_break),
            InteriorDefine.CharaGoodsType.Portrait1 =>
                player.IsGroupExpansionLvMax(DataManager.chara.getSrcOrOwnCharaId(cid)),
            _ => false,
        };
    }

    /// <summary>
    /// A negative count is read as 0, so a character with limit_break 0 passes once its card is
    /// found. With limit_break 5, Figure1 needs 5 / 2 = 2 and Figure2 needs 5.
    /// </summary>
    bool HasLimitBreaks(PlayerInfo player, int needed) =>
        player.GetCardInfoByCid(cid) is not null && Math.Max(player.GetNowLimitBreakCid(cid), 0) >= needed;

    public bool IsGoodsOwned(int index) =>
        index < GoodsNum && DataManager.headquarters.userInterior.IsCharaGoodsReceived(cid, index);

    public bool IsAllGoodsOwned()
    {
        for (var i = 0; i < GoodsNum; i++)
            if (!IsGoodsOwned(i))
                return false;
        return true;
    }

    /// <summary>How many goods are earned and still to be fetched; none before the room's data came.</summary>
    public int GetReceivableCharaGoodsNum()
    {
        if (DataManager.headquarters.userInterior.interior is null)
            return 0;
        var count = 0;
        for (var i = 0; i < GoodsNum; i++)
            if (IsGoodsConditionCleared(i) && !IsGoodsOwned(i))
                count++;
        return count;
    }
}
