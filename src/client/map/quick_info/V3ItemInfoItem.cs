/*
 * Fills one row of the item list and handles taps on its buttons. SetStone and SetItem both go
 * through Show, which stores the owner and the id; the taps rely on these, so a row must be filled
 * before it is touched. The label is chosen when the row is filled, while the tap decides anew
 * from the id: exchange page, use, or shop for the stones. The owner's selected flag silences all
 * rows at once.
 */
using System.Globalization;
using static Veylorn.ItemCode;

namespace Veylorn;

/// <summary>One kind of item, with the button for what can be done with it now.</summary>
public sealed class V3ItemInfoItem : Component
{
    /// <summary>By ticket: its exchange page, and the item that names that.</summary>
    static readonly Dictionary<int, (int Shop, int NamedAfter)> Exchanges = new() { [32] = (1, 32), [38] = (1, 32), [36] = (2, 36), [37] = (3, 37) };

    [Ui] CommonItemIcon _icon;
    [Ui] Label _labelName, _labelCount, _labelButton, _labelText;
    [Ui] SceneObject _nullButton, _nullButtonDetail;

    PanelV3ItemInfo _owner;

    /// <summary>0 for the stones.</summary>
    public int itemid { get; private set; }

    public void SetStone(PanelV3ItemInfo owner, long count) => Show(owner, TreasureKind.stone, 0, Grouped(count) + "個", "AP回復、轉蛋時等可以使用。", "購入");

    /// <summary>
    /// A headquarters item at its limit has its count in red. Exchange wins over use, and an item
    /// with neither gets an empty action, which hides the button.
    /// </summary>
    public void SetItem(PanelV3ItemInfo owner, int code, long count)
    {
        var isFull = daItem.IsHeadQuartersItem(code) && count >= DataManager.config.BelovedItemNumMax;
        var amount = isFull ? WkitFontColorTag.red + Grouped(count) + WkitFontColorTag.end : Grouped(count);
        Show(owner, TreasureKind.item, code, amount + DataManager.item.GetUnit(code), DataManager.item.find(code)?.profile ?? "",
            Exchanges.ContainsKey(code) ? "交換" : IsUsable((ItemCode)code) ? "使用" : "");
    }

    static string Grouped(long count) => count.ToString("#,##0", CultureInfo.InvariantCulture);

    /// <summary>
    /// Without a player nothing is usable. AP items work below twice the maximum: with 100, 199 AP
    /// still allows one and 200 doesn't. A soul fruit needs room in either the new raid's souls or
    /// the ordinary power. The last arm is a range, so it depends on the order of the item codes.
    /// </summary>
    static bool IsUsable(ItemCode code) => DataManager.user.player is { } player && code switch
    {
        STAMINA_01 or CUT_STAMINA => player.staminaNow < 2 * player.staminaMax,
        GUTS_01 or GUTS_02 => FitsNewRaidSouls(code) || player.powerNow < player.powerMax,
        STAMINA_02 => DataManager.gameinfo.cover is { is_mop_up: false } cover && cover.isPlayable() && !cover.isPrologue(),
        _ => code is >= EXP_UP_01 and <= COST_UP_GOLD_03,
    };

    /// <summary>
    /// The whole gain must fit: with a limit of 10 and a gain of 2, 8 souls pass and 9 don't.
    /// Missing user data makes the sum null, and the comparison is then false.
    /// </summary>
    static bool FitsNewRaidSouls(ItemCode code)
    {
        var config = DataManager.config;
        var gain = code == GUTS_01 ? config.new_raid_recover_soul_by_item_02 : config.new_raid_recover_soul_by_item_05;
        return DataManager.gameinfo.GetNewRaidPeriod() == daGameInfo.NewRaidPeriod.MainEvent && DataManager.newRaid._userData?.Soul + gain <= config.new_raid_soul_max;
    }

    void Show(PanelV3ItemInfo owner, TreasureKind kind, int id, string count, string text, string action)
    {
        (_owner, itemid, _nullButton.Name) = (owner, id, $"ItemAction_{id}");
        _icon.Initialize(kind, id, Object.GetAbove<CardResourceManager>(), null, forceAssignIconName: false);
        (_labelName.Text, _labelCount.Text, _labelText.Text) = (ItemTreasureBox.GetItemNameByItemDetail(kind, id), count, text);
        (_nullButton.Active, _labelButton.Text, _nullButtonDetail.Active) = (action != "", action, kind == TreasureKind.stone);
    }

    /// <summary>
    /// Plays the sound as well as answering, so call it once per tap.
    /// </summary>
    bool TakesTap()
    {
        if (!_owner.selected)
            Sfx.Play("SE_TOUCH");
        return !_owner.selected;
    }

    void OnTouchButton()
    {
        if (!TakesTap())
            return;
        // Tickets come first, as they would otherwise be sent to Use. Ticket 38 opens the same
        // page as 32 and carries the name of item 32.
        if (Exchanges.TryGetValue(itemid, out var exchange))
            _owner.ShowWeb(DataManager.item.GetName(exchange.NamedAfter), $"web/exchange/shop{exchange.Shop}");
        else if (itemid != 0)
            _owner.Use((ItemCode)itemid);
        else
        {
            DataManager.clientData.showShopType = ClientData.ShopToggleType.None;
            SequenceManager.ChangeSequence(SequenceManager.ChangePattern.Shop);
        }
    }

    void OnTouchDetailButton()
    {
        if (TakesTap())
            _owner.ShowWeb("精靈石清單", "web/support/stone_info");
    }
}
