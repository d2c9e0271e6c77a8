/*
 * Shows the entries of one menu group in a box that slides in and out. Initialize fills and places
 * it, BringIn plays the tween forward, and Dismiss plays it back. OnClickClose merely tells the
 * callback, so whoever opened the box has to call Dismiss. OnFinished ends either movement and
 * destroys the box if Dismiss asked for it.
 */
using static Veylorn.CommonMenuItem;

namespace Veylorn;

/// <summary>The box above a menu entry that holds the entries of its group.</summary>
public sealed class PanelCommonBoxMenu : Component
{
    [Ui] Tween _tweener;
    [Ui] Grid _gridCommonMenuItem;
    [Ui] Widget _widget;
    [Ui] SceneObject _menuWindow;

    /// <summary>
    /// Holds just the entries that were really built; names and the box's shift are counted from
    /// it.
    /// </summary>
    readonly List<CommonMenuItem> _itemList = [];
    Action<bool>? _callback;
    bool _destroy, _selected, _playingTween;
    CommonMenuType _commonMenuType;
    SceneObject _owner;

    public bool playingTween => _playingTween;
    public CommonMenuType commonMenuType => _commonMenuType;

    /// <summary>
    /// The order here is the order in the box. Expansion and WeaponSkinChange are left out while
    /// they can't be entered.
    /// </summary>
    static CommonMenuType[] GroupOf(CommonMenuType type) => type switch
    {
        CommonMenuType.Alcana =>
        [
            CommonMenuType.Party, CommonMenuType.Compose, CommonMenuType.LimitBreak,
            .. daExpansion.IsExpansionEnterable() ? new[] { CommonMenuType.Expansion } : [],
            CommonMenuType.Biographies, CommonMenuType.ArcanaList, CommonMenuType.Sell,
        ],
        CommonMenuType.Weapon =>
        [
            CommonMenuType.WeaponReinforce, CommonMenuType.WeaponEvolve,
            .. daWeapon.IsSkinChangeEnterable() ? new[] { CommonMenuType.WeaponSkinChange } : [],
            CommonMenuType.Alchemy, CommonMenuType.ArcanaList_Weapon, CommonMenuType.Sell_Weapon,
        ],
        CommonMenuType.Shop => [CommonMenuType.DestinyShop, CommonMenuType.NormalShop],
        _ => [],
    };

    /// <param name="type">The entry that opened it. The box begins above it and moves left as far as its entries need.</param>
    public void Initialize(SceneObject owner, CommonMenuType type)
    {
        (_owner, _commonMenuType) = (owner, type);
        foreach (var entry in GroupOf(type))
            AddMenuItem(TemplatePath, entry);
        // Alcana has six fixed entries and Weapon five; the optional one makes seven or six and
        // moves the box one cell left. Shop's two entries give 2 - 1 = 1 cell.
        var cells = type switch
        {
            CommonMenuType.Shop => _itemList.Count - 1,
            CommonMenuType.Weapon when _itemList.Count >= 6 => 1,
            CommonMenuType.Alcana when _itemList.Count >= 7 => 1,
            _ => 0,
        };
        // This moves the window from where it stands, and entries are added to the list, so a box
        // is meant to be initialised once.
        _menuWindow.LocalX -= cells * _gridCommonMenuItem.CellWidth;
        _gridCommonMenuItem.Reposition();
    }

    public void AddMenuItem(string template, CommonMenuType type)
    {
        var item = Resources.Instantiate<CommonMenuItem>(template, _gridCommonMenuItem.Object);
        if (!item)
            return;
        item.Object.Name = $"{_itemList.Count:D3}_CommonMenuItem";
        // The box is the item's owner, but a tap goes on to the box's own owner.
        item.Initialize(Object, type, tapped => _owner.Send("OnClickCommonMenuItem", tapped));
        _itemList.Add(item);
        // Measured again after each entry, so that the widget covers the grid as it grows.
        _widget.SetSize(_gridCommonMenuItem.GetWidth(), _gridCommonMenuItem.GetHeight());
        _widget.Object.LocalPosition = _gridCommonMenuItem.GetCenter();
    }

    public CommonMenuItem? GetCommonMenuItem(CommonMenuType type) => _itemList.Find(item => item.commonMenuType == type);

    /// <param name="callback">Called once, when the player is done with it.</param>
    public void BringIn(Action<bool> callback)
    {
        (_callback, _playingTween, _selected) = (callback, true, false);
        _tweener.ResetToStart();
        _tweener.PlayForward();
    }

    public void Dismiss(bool destroy)
    {
        (_destroy, _playingTween) = (destroy, true);
        // Destruction waits for OnFinished, so the box can still be seen sliding out.
        _tweener.PlayReverse();
    }

    public void OnClickClose()
    {
        if (_selected)
            return;
        // Set before the callback, so a second tap, or one made from within it, can't call it
        // twice. BringIn clears it.
        _selected = true;
        _callback?.Invoke(true);
    }

    void OnFinished()
    {
        _playingTween = false;
        // The end of a forward movement leaves the box in place, even if destruction was asked for
        // earlier.
        if (!_destroy || _tweener.Direction == TweenDirection.Forward)
            return;
        Object.Active = false;
        Object.Destroy();
    }
}
