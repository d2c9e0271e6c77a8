/*
 * Shows one bubble over a resident, a heart or a present, and hands clicks to the callback given
 * at initialisation. One of the two Init methods chooses the kind; PointAt then places the bubble
 * at the head within the screen.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A resident's heart, or the wish for a present.</summary>
public sealed class HeadquartersActionIcon : Headquarters2DBase
{
    /// <summary>Of the bubble, above the point at which it hangs.</summary>
    const int Width = 104, Height = 116;

    public enum Type : byte { Beloved, GenericItem, PresentItem }

    [Ui] SceneObject _goBeloved, _goBelovedVip, _goFavoriteItem, _goBoomItem, _goGeneric, _goFavorite;
    [Ui] CommonItemIcon _favoriteIcon, _boomIcon;

    readonly TweenCtrl _twCtrl = new();
    Action? _callback;
    bool _boom;

    public Type IconType { get; private set; }

    /// <summary>0 when any will do.</summary>
    public int Item { get; private set; }

    public void InitBeloved(Action clickCallback, bool isVip) =>
        (IconType, _callback, _goBeloved.Active, _goBelovedVip.Active) = (Type.Beloved, clickCallback, !isVip, isVip);

    public void InitPresentItem(int itemcode, int boomitem, Action clickCallback)
    {
        // Asked first, since the rest depends on it: without a wish that can be shown, the type is
        // GenericItem and Item is 0.
        var hasWish = _favoriteIcon.ShowPresent(itemcode);
        (IconType, Item, _callback) = (hasWish ? Type.PresentItem : Type.GenericItem, hasWish ? itemcode : 0, clickCallback);
        (_goFavorite.Active, _goGeneric.Active, _boom) = (hasWish, !hasWish, _boomIcon.ShowPresent(boomitem));
        _twCtrl.SearchTween(Object);
        SetActiveBoomIcon(true);
    }

    public void PointAt(Vector3 head, float scale)
    {
        var (half, left) = (Width * scale / 2, -UiRoot.Current!.Size.X / 2);
        // Shifts by half a width at most. On a screen 960 wide at scale 1, a head at -460 moves by
        // 32 to -428, where the bubble's left edge meets -480.
        head.X += Math.Clamp(left + half - head.X, 0, half) - Math.Clamp(head.X + half - RightEnd, 0, half);
        (Object.LocalPosition, Object.LocalScale) = (BelowButtons(head, 2 * half, Height * scale), new(scale, scale, 1));
    }

    public void SetActiveBoomIcon(bool flag)
    {
        // Exactly one of the two shows; without a boom item it is the favourite.
        if (IconType != Type.Beloved)
            _goFavoriteItem.Active = !(_goBoomItem.Active = flag && _boom);
    }

    public void ResetTweenFactor()
    {
        if (_boom)
            _twCtrl.ResetFactor(static tween => tween.Loop != TweenLoop.Once);
    }

    void OnClickButton() => _callback?.Invoke();
}
