/*
 * Builds a row of cells for the given kind of screen and opens the windows behind two of them.
 * Initialize picks the cells through Cells, makes them with AddCell and sets the grid's width from
 * their kind or number; UpdateData refreshes them later. Taps on stones and on the card count open
 * the coin shop and the storage window here, except in the lottery, whose owner gets a message
 * instead. The owner also hears when these windows open and close.
 */
using static Veylorn.CommonMoneyItem;

namespace Veylorn;

/// <summary>The strip at the foot of shops that shows what the player can pay with.</summary>
public sealed class PanelCommonMoney : Component
{
    /// <summary>
    /// Exchange is another name for Extra: both are 4, and MedalHunt follows with 5. A switch can't
    /// tell the two apart.
    /// </summary>
    public enum CommonMoneyType { Present, Shop, DestinyShop, Gacha, Extra, Exchange = Extra, MedalHunt }

    const string SmallCell = "2D/Prefab/Common/Ver3/CommonMoneyItem", ButtonCell = "2D/Prefab/Common/Ver3/CommonMoneyItem02";
    const float LotteryCellWidth = 126;

    [Ui] SceneObject _nullGrid, _nullCoinShop;
    [Ui] Grid _gridCommonMoneyItem;

    readonly List<CommonMoneyItem> _itemList = [];
    float _destinyShopGridCellWidth = 150, _footerAreaWidth = 850;
    CommonMoneyType _type;
    SceneObject? _owner;
    PanelCoinShop? _coinShop;
    PanelStorageExpansionSelect? _panelStorageExpansion;

    public bool IsOpenCoinShop => _coinShop && _coinShop.IsLive;

    /// <summary>The back key belongs to one of its windows.</summary>
    public bool IsDispWindow => IsOpenCoinShop || _panelStorageExpansion;

    public static PanelCommonMoney? Create(SceneObject? parent)
    {
        if (!parent || Templates.Create("2D/Prefab/Common/Ver3/Panel_CommonMoney", parent) is not { } made)
            return null;
        var bar = made.GetBelow<PanelCommonMoney>();
        if (bar is null)
            made.Destroy();
        return bar;
    }

    public void Initialize(SceneObject owner, CommonMoneyType type)
    {
        (_owner, _type) = (owner, type);
        // The cells come before the width, which is divided by their number.
        foreach (var (cell, id) in Cells(type))
            AddCell(cell, id);
        // Has to be set before the division below. Present has seven cells, so each gets 950 / 7,
        // about 136; the six of Shop get 850 / 6, about 142.
        if (type == CommonMoneyType.Present)
            _footerAreaWidth = 950;
        _gridCommonMoneyItem.CellWidth = type switch
        {
            CommonMoneyType.Present or CommonMoneyType.Shop => _footerAreaWidth / _itemList.Count,
            CommonMoneyType.DestinyShop => _destinyShopGridCellWidth,
            CommonMoneyType.Gacha => LotteryCellWidth,
            _ => _gridCommonMoneyItem.CellWidth,
        };
        _gridCommonMoneyItem.Reposition();
    }

    /// <summary>
    /// The card count always leads. Jewels are added only if the lottery info is there and says
    /// they are open; missing exchange shops or no current medal hunt leave the card count alone.
    /// </summary>
    static IEnumerable<(ItemType, int)> Cells(CommonMoneyType type) =>
    [
        (ItemType.ArcanaNum, 0),
        .. type switch
        {
            CommonMoneyType.Present => [.. Items(ItemCode.ARCANA_COIN, ItemCode.RING, ItemCode.SUPER_RING, ItemCode.GACHA_COIN), (ItemType.Stone, 0), .. Items(ItemCode.GOLD)],
            CommonMoneyType.Shop => [.. Items(ItemCode.RING, ItemCode.SUPER_RING, ItemCode.SUPER_SPHERE, ItemCode.RAID_SPHERE), (ItemType.Stone, 0)],
            CommonMoneyType.DestinyShop => Items(ItemCode.DESTINY_BOOKMARK),
            CommonMoneyType.Gacha =>
            [
                .. Items(ItemCode.ARCANA_COIN, ItemCode.RING, ItemCode.GACHA_COIN),
                .. DataManager.gacha.gacha_info?.IsJewelOpen() == true ? Items(ItemCode.GACHA_JEWEL) : [],
                (ItemType.Stone, 0),
            ],
            CommonMoneyType.Extra => (DataManager.exchangeShop.shop_setting ?? []).Select(shop => (ItemType.Extra, shop.point_type)),
            CommonMoneyType.MedalHunt when DataManager.medalHunt.GetCurrentMaster() is { } hunt => [(ItemType.MedalHunt, hunt.medal_id)],
            _ => (IEnumerable<(ItemType, int)>)[],
        },
    ];

    static IEnumerable<(ItemType, int)> Items(params ItemCode[] codes) => codes.Select(code => (ItemType.Item, (int)code));

    void AddCell(ItemType type, int id)
    {
        // Stones are a button everywhere, the card count only in Present and Gacha. The last "or"
        // belongs to the pattern and doesn't reach back to the stones.
        var isButton = type == ItemType.Stone || type == ItemType.ArcanaNum && _type is CommonMoneyType.Present or CommonMoneyType.Gacha;
        var cell = Resources.Instantiate<CommonMoneyItem>(isButton ? ButtonCell : SmallCell, _gridCommonMoneyItem.Object);
        // A cell that can't be made is left out and uses up no number, so the others share the
        // width.
        if (!cell)
            return;
        cell.Object.Name = $"{_itemList.Count:D3}_{cell.Object.Name}";
        cell.Initialize(Object);
        cell.SetItem(type, id);
        _itemList.Add(cell);
    }

    public void UpdateData()
    {
        foreach (var cell in _itemList)
            cell.UpdateData();
    }

    /// <summary>Opens the coin shop. The lottery has one of its own, and an empty present box does nothing at all.</summary>
    public void OnTapStone()
    {
        if (IsEmptyPresentBox)
            return;
        // The lottery's owner opens its own shop, and this returns before the sound and before any
        // window is made here.
        if (_type == CommonMoneyType.Gacha)
        {
            _owner?.Send("Shop", required: true);
            return;
        }
        Sfx.Play("SE_TOUCH");
        _owner?.Send("OpenStoneStore");
        // A shop that is still there from last time is used again.
        if (!_coinShop)
        {
            _coinShop = Resources.Instantiate<PanelCoinShop>("2D/Prefab/Shop/Null_CoinShop", _nullCoinShop);
            _coinShop?.Object.Name = "Null_CoinShop";
        }
        // The shop calls back by method name, so OnShopClose must keep one bool parameter; nameof
        // follows a renaming.
        _coinShop?.setCloseCallback(Object, nameof(OnShopClose));
        _coinShop?.BringIn(UtilLoginBonus.VipBonusType.NONE);
    }

    public void OnShopClose(bool update) => _owner?.Send("CloseStoneStore", update);

    public void OnTapArcana()
    {
        if (IsEmptyPresentBox)
            return;
        if (_type == CommonMoneyType.Gacha)
        {
            _owner?.Send("OpenStorageExpansionDialog", required: true);
            return;
        }
        Sfx.Play("SE_TOUCH");
        _owner?.Send("OpenStorageExpansionDialog");
        // The window hangs under the same parent as the coin shop.
        if (!_panelStorageExpansion)
            _panelStorageExpansion = Resources.Instantiate<PanelStorageExpansionSelect>(PanelStorageExpansionSelect.TemplatePath, _nullCoinShop);
        _panelStorageExpansion?.ShowStorageExpansionDialog(expanded =>
        {
            if (this.IsDestroyedWithAssert())
                return;
            // Cleared before the owner is told, so that this window no longer counts in
            // IsDispWindow if the owner asks at once.
            _panelStorageExpansion = null;
            _owner?.Send("CloseStorageExpansionDialog", expanded);
        });
    }

    /// <summary>
    /// A missing player or a missing list counts as empty, like a list of length 0.
    /// </summary>
    bool IsEmptyPresentBox => _type == CommonMoneyType.Present && DataManager.user.player?.presentList is not { Length: > 0 };
}
