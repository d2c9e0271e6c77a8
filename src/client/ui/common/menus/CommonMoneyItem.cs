/*
 * Shows the icon and count of one currency, item or point type, and answers taps on it. SetItem
 * stores type and id, then chooses between an atlas sprite and a texture loaded from a bundle, and
 * ends with UpdateData, which can be called again alone when just the count has changed. One
 * Initialize overload sets the owner that hears default taps, the other a callback that replaces
 * them.
 */
namespace Veylorn;

/// <summary>One thing that the player owns, with its count.</summary>
public sealed class CommonMoneyItem : Component
{
    /// <summary>
    /// MopUp and Extra are the same value, 3, so they take the same branches; MedalHunt is 4.
    /// </summary>
    public enum ItemType { ArcanaNum, Stone, Item, Extra, MopUp = Extra, MedalHunt }

    const string ExchangeFolder = "MopUp";
    const string TicketWord = "ＳＰ券";

    [Ui] Sprite _spriteIcon;
    [Ui(Optional = true)] Sprite? _spriteIconShadow, _buttonBase;
    [Ui] Label _labelCount;
    [Ui(Optional = true)] Label? _itemName, _eventText;
    [Ui(Optional = true)] SceneObject? _eventPop;
    [Ui] Picture _textureIcon;

    SpriteAtlas? _iconAtlas1, _iconAtlas2;
    SceneObject? _owner;
    Action? _tapCallback;
    ItemType _type;
    int _itemId;

    /// <summary>
    /// Cards and stones need no id. The other types count as empty when the id is below 1.
    /// </summary>
    public bool IsValidItem => _type is ItemType.ArcanaNum or ItemType.Stone || _itemId >= 1;

    public void Initialize(SceneObject owner) => _owner = owner;

    /// <param name="tapCallback">Takes the place of what a tap does otherwise.</param>
    public void Initialize(Action tapCallback) => _tapCallback = tapCallback;

    public void SetItem(ItemType type, int itemId)
    {
        (_type, _itemId) = (type, itemId);
        // Extra and MedalHunt get no sprite name, because ShowPicture loads a texture for them.
        var (icon, name) = type switch
        {
            ItemType.ArcanaNum => ("Main_Icon01_Arcana01_02", ""),
            ItemType.Stone => ("Main_Icon01_Stone01_03", ""),
            ItemType.Item => ItemTreasureBox.GetIconNameByItemDetail(TreasureKind.item, itemId, small: true),
            _ => ("", ""),
        };
        if (type is ItemType.ArcanaNum or ItemType.Stone)
            _buttonBase?.SpriteName = type == ItemType.ArcanaNum ? "Com_Button01_Normal05" : "Com_Button01_Normal06";
        ShowNews();
        // A name appears for special tickets alone, shortened by TicketWord. Everything else
        // passes an empty string, which makes ShowName hide the label.
        ShowName(type == ItemType.Item && ItemTreasureBox.IsSpecialTicket(itemId) ? name.Replace(TicketWord, "") : "");
        if (type is ItemType.Extra or ItemType.MedalHunt)
            ShowPicture();
        else
            ShowSprite(icon);
        UpdateData();
    }

    /// <summary>The stones tell of what the shop has new.</summary>
    void ShowNews()
    {
        var news = _type == ItemType.Stone
            ? DataManager.eventBadge.GetEvetBadgeText(EventBadgeData.BadgeNo.NormalShop, DataManager.getServerTime()) : null;
        // Null, whether from another type or from there being no news, hides the balloon, so a
        // reused cell loses its old one.
        _eventPop?.Active = news is not null;
        _eventText?.Text = news ?? "";
    }

    void ShowName(string name)
    {
        _itemName?.Text = name;
        _itemName?.Object.Active = name.Length > 0;
    }

    void ShowSprite(string name)
    {
        _textureIcon.Object.Active = false;
        _spriteIcon.Object.Active = true;
        // An icon that has no small form is fitted into the cell.
        var isSmall = _type != ItemType.Item || ItemTreasureBox.IsExistAtlasSizeS(_itemId);
        foreach (var sprite in new[] { _spriteIcon, _spriteIconShadow })
        {
            if (!sprite)
                continue;
            // The second atlas is preferred if it holds the name; in all other cases the first is
            // used, without checking that the name is in it.
            sprite.Atlas = _iconAtlas2?.Has(name) == true ? _iconAtlas2 : _iconAtlas1;
            sprite.SpriteName = name;
            if (isSmall)
                sprite.SetPixelSize();
        }
    }

    void ShowPicture()
    {
        // All the images are off before the load is asked for, so a reused cell doesn't go on
        // showing its former item.
        _spriteIcon.Object.Active = false;
        _spriteIconShadow?.Object.Active = false;
        _textureIcon.Object.Active = false;
        var (folder, file) = _type == ItemType.Extra
            ? (ExchangeFolder, DataManager.exchangeShop.GetExchangeShopData(_itemId)?.GetIcon((int)CoverPoint.IconSize.Size_S) ?? "")
            : (daMedalHunt.MedalIconBundlePath, daMedalHunt.GetMedalIconBundleName(_itemId, daMedalHunt.MedalIconSize.Small));
        _textureIcon.LoadTextureFromBundle(folder, file, Object);
    }

    public void UpdateData()
    {
        // Until the data is there, the label keeps the text it had.
        if (!DataManager.isInitialize)
            return;
        var player = DataManager.user.player;
        // A missing player reads as "0/0" for cards and "0" for stones and items. The format
        // groups thousands, so 12345 becomes 12,345 where the culture uses commas, and 0 still
        // shows a digit.
        _labelCount.Text = _type switch
        {
            ItemType.ArcanaNum => $"{player?.card?.Length ?? 0}/{player?.cardMax ?? 0}",
            ItemType.Stone => $"{player?.soulStone ?? 0:#,0}",
            ItemType.Item => $"{player?.GetItemNum(_itemId) ?? 0:#,0}",
            ItemType.Extra => $"{DataManager.exchangeShop.GetPoint(_itemId):#,0}",
            _ => $"{DataManager.medalHunt.GetMedalCount():#,0}",
        };
    }

    public void OnTapItem()
    {
        // Without a callback, taps on items, points and medals do nothing.
        if (_tapCallback is not null)
            _tapCallback();
        else if (_type is ItemType.ArcanaNum or ItemType.Stone)
            _owner?.Send(_type == ItemType.Stone ? "OnTapStone" : "OnTapArcana", required: true);
    }
}
