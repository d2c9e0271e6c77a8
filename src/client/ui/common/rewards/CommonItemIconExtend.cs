/*
 * Puts a CommonItemIcon under _nullItemIcon and adds a count and a veil. The first Initialize
 * creates the icon and later ones use it again, so one cell can show one reward after another.
 * Initialize sets icon, count and veil in turn; SetItemNum and SetCleared can also be called alone
 * to change just their part.
 */
namespace Veylorn;

/// <summary>A reward's icon with its count, and a veil when it has been taken.</summary>
public sealed class CommonItemIconExtend : Component
{
    [Ui(Optional = true)] Sprite? _filter;
    [Ui(Optional = true)] Label? _numLabel;
    [Ui] SceneObject _nullItemIcon;

    CommonItemIcon? _itemIcon;

    public static CommonItemIconExtend? Create(SceneObject? parent, string template = "2D/Prefab/Common/CommonItemIconExtend") =>
        parent ? Resources.Instantiate<CommonItemIconExtend>(template, parent) : null;

    /// <param name="cleared">The player has it already.</param>
    /// <param name="forceShowNum">Show the count even of a single one.</param>
    public void Initialize(TreasureKind kind, int itemId, int num, bool cleared, CardResourceManager? resourceManager, Texture? dummyIcon,
        bool forceAssignIconName = false, bool forceShowNum = false, bool small = false, bool originalResize = true)
    {
        if (!_itemIcon)
            _itemIcon = Resources.Instantiate<CommonItemIcon>("2D/Prefab/Common/CommonItemIcon", _nullItemIcon);
        // If the icon cannot be created, count and veil stay as they were.
        if (!_itemIcon)
            return;
        _itemIcon.Initialize(kind, itemId, resourceManager, dummyIcon, CommonItemIcon.Size.Size_M, forceAssignIconName, small, originalResize);
        SetItemNum(kind, itemId, num, forceShowNum);
        SetCleared(cleared);
    }

    /// <summary>The same for a whole record; none stands for one piece of bread.</summary>
    public void Initialize(ItemDetail? itemDetail, bool cleared, CardResourceManager? resourceManager, Texture? dummyIcon,
        bool forceAssignIconName = false, bool forceShowNum = false, bool small = false, bool originalResize = true)
    {
        itemDetail ??= new() { type = TreasureKind.item, id = (int)ItemCode.STAMINA_01, val = 1 };
        Initialize(itemDetail.type, itemDetail.id, (int)itemDetail.val, cleared, resourceManager, dummyIcon, forceAssignIconName, forceShowNum, small, originalResize);
    }

    public void SetItemNum(TreasureKind kind, int itemId, int num, bool showNumLabel)
    {
        if (!_numLabel)
            return;
        // A count of 1 is hidden unless forced, and 2 or more is shown. Honor phrases and plates
        // show none, even when forced.
        _numLabel.Object.Active = (showNumLabel || num > 1) && kind is not (TreasureKind.honor_phrase or TreasureKind.honor_plate);
        // The format groups thousands and keeps a lone zero: 12500 becomes ×12,500 where the
        // culture groups with commas, and 0 becomes ×0.
        _numLabel.Text = $"×{num:#,##0}";
    }

    public void SetCleared(bool cleared)
    {
        // Without a veil the count is not greyed either.
        if (!_filter)
            return;
        _filter.Object.Active = cleared;
        _numLabel?.Color = cleared ? new(0.5f, 0.5f, 0.5f) : Color.White;
    }

    /// <summary>
    /// Veil and count are stacked over the icon: a depth of 30 gives icon 30, veil 31 and count 32,
    /// so the veil does not cover the number.
    /// </summary>
    public void SetDepth(int depth)
    {
        _filter?.Depth = depth + 1;
        _numLabel?.Depth = depth + 2;
        _itemIcon?.SetDepth(depth);
    }

    /// <summary>
    /// Moves all parts by the same amount, which keeps the order that SetDepth gave them.
    /// </summary>
    public void SetAddDepth(int depth)
    {
        _filter?.Depth += depth;
        _numLabel?.Depth += depth;
        _itemIcon?.SetAddDepth(depth);
    }
}
