/*
 * Shows the amount in a treasure box in one of three forms: points, a coin sprite with a number,
 * or a line of text with a unit. ShowCount picks the form with the help of CoinSprite and GotLine,
 * where an empty string means that theirs does not apply. It then sets the fever or bravely mark,
 * of which dispFever and dispBravely each turn the other off.
 */
namespace Veylorn;

// How much of it there is, in the way that suits the kind.
public sealed partial class ItemTreasureBox
{
    [Ui] Sprite _coinType;
    [Ui] Label _getNum, _itemNum;
    [Ui] SceneObject _getPt, _getNumTxt;
    [Ui] SceneObject _nullFever, _Fever, _greatFever, _nullBravely;

    void ShowCount(ItemDetail item)
    {
        var isPoints = item.type is TreasureKind.tower_point or TreasureKind.event_point;
        var coin = CoinSprite(item);
        // The text is made only when neither points nor a coin apply, so it does not show beside
        // the bare number. A stone with val 3 gives 獲得3個, while GOLD with val 500 gives its sprite
        // and 500.
        var got = isPoints || coin.Length > 0 ? "" : GotLine(item);

        _getPt.Active = isPoints;
        _getNumTxt.Active = _coinType.Object.Active = coin.Length > 0;
        _getNum.Object.Active = isPoints || coin.Length > 0;
        _getNum.Text = $"{item.val}";
        _itemNum.Object.Active = got.Length > 0;
        _itemNum.Text = got;
        if (coin.Length > 0)
        {
            _coinType.SpriteName = coin;
            _coinType.SetPixelSize();
        }

        // Clears the mark of the item before, as it may be that neither case below applies.
        hideFeverBravely();
        // Fever is great only above the cover's normal_fever: with 2 there, 3 is great and 2 is
        // not. Without a cover it counts as plain. Points do not get the bravely mark, even
        // without fever.
        if (item is { type: TreasureKind.event_point, fever: > 0 })
            dispFever(DataManager.gameinfo.cover is { } cover && item.fever > cover.normal_fever);
        else if (!isPoints && coin.Length == 0 && item.bravely > 0)
            dispBravely();
    }

    public void dispFever(bool isGreat)
    {
        _nullFever.Active = _Fever.Active = true;
        (_greatFever.Active, _nullBravely.Active) = (isGreat, false);
    }

    public void dispBravely()
    {
        _nullFever.Active = _nullBravely.Active = true;
        _Fever.Active = _greatFever.Active = false;
    }

    public void hideFeverBravely() => _nullFever.Active = false;

    static string CoinSprite(ItemDetail item) => item.type != TreasureKind.item ? "" : (ItemCode)item.id switch
    {
        ItemCode.GOLD => "com_gui_Tbox_Text01",
        ItemCode.ARCANA_COIN => "com_gui_Tbox_Text02",
        ItemCode.RAID_COIN => "com_gui_Tbox_Text03",
        ItemCode.CASINO_COIN => "com_gui_Tbox_Text07",
        _ => "",
    };

    /// <summary>Empty for a single thing: its picture says it all.</summary>
    static string GotLine(ItemDetail item)
    {
        // SOUL_PIECE is the exception and gets its line even for a single piece.
        if (item.val < 2 && !(item.type == TreasureKind.item && item.id == (int)ItemCode.SOUL_PIECE))
            return "";
        // Kinds other than stones and items have no line, however many there are.
        return item.type switch
        {
            TreasureKind.stone => $"獲得{item.val}個",
            TreasureKind.item => $"獲得{item.val}{UnitOf(item.id)}",
            _ => "",
        };
    }

    /// <summary>
    /// The named tickets are counted with 枚. The last arm asks IsSpecialTicket about ids not listed
    /// here, and the rest take 個.
    /// </summary>
    static string UnitOf(int id) => (ItemCode)id switch
    {
        ItemCode.PREMIUM_TICKET or ItemCode.CAMPAIGN_TICKET or ItemCode.TICKET_03 or ItemCode.SSR_TRADE_TICKET
            or ItemCode.SSR_TRADE_TICKETG or ItemCode.SSR_TRADE_TICKETW or ItemCode.SSR_TRADE_TICKET_BEGINNER => "枚",
        ItemCode.HORNOR_01 => "pts",
        _ => IsSpecialTicket(id) ? "枚" : "個",
    };
}
