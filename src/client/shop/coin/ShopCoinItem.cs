/*
 * Draws one product's row and keeps its time and stock texts current. Initialize stores the
 * product, sets the looks that stay fixed, then calls UpdateLabels; OnFrame calls that again
 * whenever the server time has changed. UpdateLabels also decides whether the button can be
 * pressed and which reason the filter shows. A tap returns the row's index to the shop through the
 * callback.
 */
using static Veylorn.CoinItemFilter;

namespace Veylorn;

/// <summary>A paid product's row. It closes by itself when its time is over.</summary>
public sealed partial class ShopCoinItem : Component
{
    public enum ItemRank { Normal, Silver, Gold, VipLoginBonus }
    public enum IconType { Normal, Sale, Beginner, Max }

    /// <summary>
    /// Extra height for the row's background and filter when a line about the term is shown.
    /// </summary>
    const int SaleHeightAdd = 35;
    const string NotBuyable = WkitFontColorTag.red + "無法購買" + WkitFontColorTag.end;

    sealed record Look(string Sprite, Color Title, Color Date, Color Price);

    static readonly Color Blue = Rgb(39, 64, 139), Red = Rgb(205, 20, 60);

    /// <summary>By <see cref="ItemRank"/>.</summary>
    static readonly Look[] Looks =
    [
        new("Main_Frame04_01", Blue, Blue, Blue),
        new("Main_Frame04_08", Rgb(206, 110, 25), Rgb(96, 64, 9), Red),
        new("Main_Frame04_05", Rgb(176, 48, 64), Rgb(190, 78, 0), Red),
        new("Com_Button01_Normal02", Blue, Blue, Blue),
    ];

    [Ui] Button _btnItem;
    [Ui] CoinItemFilter _filter;

    // The rows of plans have none of these.
    [Ui(Optional = true)] Sprite? _spriteBase, _titleBase, _iconBase, _specialIcon, _saleCommentDateBase;
    [Ui(Optional = true)] Label? _itemName, _message, _itemPrice, _saleBadgeNum, _saleCommentDateLabel, _saleCommentLimitLabel;
    [Ui(Optional = true)] SceneObject? _saleRibbon, _saleBadge, _saleCommentObj;

    SceneObject _owner;
    StoneShopInfo _itemInfo;
    Action<int> _tapCallback;
    /// <summary>
    /// _toldAt is the server time of the last refresh, so the texts are rebuilt once per change and
    /// not on every frame.
    /// </summary>
    int _index, _toldAt;

    static Color Rgb(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);

    public void Initialize(SceneObject owner, int idx, StoneShopInfo item, Action<int> tapCallback)
    {
        _owner = owner;
        _index = idx;
        // Set before the calls below, since SetSaleInfo and UpdateLabels read the product from the
        // field.
        _itemInfo = item;
        _tapCallback = tapCallback;
        Object.Name = $"ShopItem_{idx:D2}";
        _filter.Initialize(item.reset_time, item.end);
        _itemName?.Text = item.name;
        _itemPrice?.Text = item.price;
        _message?.Text = item.bonus;
        SetIcon((IconType)item.icon);
        // A colour number outside the table gives null here and falls back to the first look.
        SetBaseColor(Looks.ElementAtOrDefault(item.color) ?? Looks[0]);
        SetSaleInfo();
        if (item.isLoginBonusItem())
            SetLoginBonusInfo(item);
        UpdateLabels();
    }

    protected override void OnFrame()
    {
        // Frames may pass before Initialize has supplied a product.
        if (_itemInfo is not null && _toldAt != DataManager.getServerTime())
            UpdateLabels();
    }

    void OnTap() => _tapCallback(_index);

    void OnTapDetail()
    {
        Sfx.Play("SE_TOUCH");
        // Sent by name to the shop panel, whose CallHelp opens the help page.
        _owner.Send("CallHelp");
    }

    void SetIcon(IconType type)
    {
        // Any number other than Sale or Beginner, even one outside the enum, gets the plain frame
        // and no special icon.
        var isMarked = type is IconType.Sale or IconType.Beginner;
        _iconBase?.SpriteName = isMarked ? "com_gui_IconFrame02" : "com_gui_IconFrame01";
        _specialIcon?.Object.Active = isMarked;
        _specialIcon?.SpriteName = type == IconType.Beginner ? "Main_Icon02_Sale03_01" : "Main_Icon02_Sale02_01";
    }

    void SetBaseColor(Look look)
    {
        SetBase(look);
        SetFontColors(look);
    }

    void SetBase(Look look)
    {
        // The button's normal sprite is set along with the background, so both agree on the row's
        // look.
        if (_spriteBase)
            _spriteBase.SpriteName = _btnItem.NormalSprite = look.Sprite;
        _titleBase?.Color = look.Title;
        _saleCommentDateBase?.Color = look.Date;
    }

    void SetFontColors(Look look) => _itemPrice?.Color = look.Price;

    /// <summary>
    /// The height is added to what is already there, so this must run once per row; a second run
    /// would make the row 70 taller instead of 35.
    /// </summary>
    void SetSaleInfo()
    {
        var (item, hasTerm) = (_itemInfo, _itemInfo.end > 0 || _itemInfo.IsLimitedItem());
        _saleRibbon?.Active = item.is_sale;
        _saleCommentObj?.Active = hasTerm;
        // The badge counts what is left of an item that has an end but is not limited: num 5 and
        // buy_num 2 show 3.
        _saleBadge?.Active = hasTerm && !item.IsLimitedItem() && item.num > item.buy_num;
        _saleBadgeNum?.Text = $"{item.num - item.buy_num}";
        _saleCommentDateBase?.Object.Active = item.end > 0;
        // The quotes keep the slash and colon literal; unquoted, .NET would put in the culture's
        // own separators.
        _saleCommentDateLabel?.Text = $"{DataManager.getDateTime(item.end):MM'/'dd HH':'mm}止!!";
        if (!hasTerm || !_spriteBase)
            return;
        _spriteBase.Height += SaleHeightAdd;
        _filter.Get<Widget>()!.Height += SaleHeightAdd;
        // Fitted after the height has changed, so the touch area includes the added part.
        _spriteBase.Get<Collider>()?.Cover(_spriteBase);
    }

    void UpdateLabels()
    {
        var (item, now) = (_itemInfo, DataManager.getServerTime());
        _toldAt = now;
        _saleCommentLimitLabel?.Text = LimitText(item, now);
        // The first matching reason wins, so an item past its term reads as ended even if it is
        // also sold out. The num > 0 test keeps an item without a count from looking sold out at 0
        // of 0.
        var reason = item.IsBuyable() ? DispType.None
            : !item.IsNowBuyableTerm() ? DispType.EndOver
            : item.IsLimitedItem() && now >= item.reset_time ? DispType.ResetTimeout
            : item.IsLimitedItem() && item.num > 0 && item.buy_num >= item.num ? DispType.ResetSoldout
            : item.soldout ? DispType.Other : DispType.None;
        _btnItem.IsEnabled = reason == DispType.None;
        _filter.SetText(reason);
    }

    /// <summary>
    /// A limited item with num 5, buy_num 2 and a reset still ahead reads as 3 more purchases plus
    /// the time left. The word for reset is dropped when the end falls on the same moment, as
    /// nothing follows it.
    /// </summary>
    static string LimitText(StoneShopInfo item, int now) =>
        !item.IsLimitedItem() ? item.end > now ? "還有" + Duration(item.end - now) : NotBuyable
        : now >= item.reset_time || item.num > 0 && item.num <= item.buy_num ? NotBuyable
        : (item.num > 0 ? $"{item.num - item.buy_num}次可購買 / " : "") + $"還剩{Duration(item.reset_time - now)}{(item.end == item.reset_time ? "" : "重置")}";
}
