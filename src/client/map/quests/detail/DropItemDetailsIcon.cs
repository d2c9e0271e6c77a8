/*
 * Fills one cell of a drop list: the overload that takes a box item only unpacks its fields for
 * the other, which sets the rare mark, the count and the icon.
 */
namespace Veylorn;

/// <summary>One thing that may drop, and how many of it.</summary>
public sealed class DropItemDetailsIcon : Component
{
    public const string TemplatePath = "2D/Prefab/Map/Ver3/Town/DropItemDetailsIcon";

    [Ui] SceneObject _rare;
    [Ui] Label _num;
    [Ui] CommonItemIcon _icon;

    public void Initialize(RandomDropBoxItem item, CardResourceManager? resourceManager, Texture? dummyIcon) =>
        Initialize(resourceManager, item.is_rare, item.type, item.id, item.val, dummyIcon);

    /// <summary>
    /// A count below 2 leaves the label empty: 1 shows nothing, 3 shows ×3.
    /// </summary>
    public void Initialize(CardResourceManager? resourceManager, bool isRare, TreasureKind kind, int itemId, long num, Texture? dummyIcon)
    {
        (_rare.Active, _num.Text) = (isRare, num < 2 ? "" : $"×{num}");
        _icon.Initialize(kind, itemId, resourceManager, dummyIcon, false);
    }
}
