/*
 * Shows one offer's picture, name and price and passes taps to the owner as messages carrying the
 * offer.
 */
namespace Veylorn;

/// <summary>A character on offer. Who can't pay sees it veiled.</summary>
public sealed class DestinyShopListItem : Component
{
    const int PicturesKept = 30;

    [Ui] CachedPicture _icon;
    [Ui] Label _name, _price;
    [Ui] SceneObject _mask;

    SceneObject _owner;
    DestinyShopItemInfo _info;

    public void Initialize(SceneObject owner, CardResourceManager cardResourceManager, DestinyShopItemInfo info)
    {
        var chara = DataManager.chara.get(info.id);
        // A character without data is logged, and the row still appears with picture id 0 and an
        // empty name.
        if (chara is null)
            DebugUtils.LogError("キャラデータが存在しません！");
        cardResourceManager.UnloadResouces(PicturesKept, force: false);
        _icon.ShowIcon(cardResourceManager, chara?.cid ?? 0);
        (_owner, _info, _name.Text, _price.Text) = (owner, info, chara?.name ?? "", $"x{info.price:#,##0}");
        // With 50 bookmarks a price of 80 is veiled, with 80 it is not. OnTouchExchange relies on
        // this mask, so Initialize must run again after the count changes.
        _mask.Active = DataManager.user.player?.GetItemNum((int)ItemCode.DESTINY_BOOKMARK) < info.price;
    }

    void OnTouchInfoButton()
    {
        Sfx.Play("SE_TOUCH");
        // The message bears this method's own name, so the owner's handler has to be renamed with
        // it.
        _owner.Send(nameof(OnTouchInfoButton), _info);
    }

    void OnTouchExchange()
    {
        Sfx.Play(_mask.Active ? "SE_CANCEL" : "SE_TOUCH");
        if (!_mask.Active)
            _owner.Send(nameof(OnTouchExchange), _info);
    }
}
