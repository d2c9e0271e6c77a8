namespace Veylorn;

/// <summary>Pictures of the presents for residents.</summary>
static class PresentIcons
{
    /// <returns>Whether the item is a present; anything else is not shown.</returns>
    public static bool ShowPresent(this CommonItemIcon icon, int itemId, CommonItemIcon.Size size = CommonItemIcon.Size.Size_S)
    {
        if (!HeadquartersManager.IsHeadquartersItem(itemId))
            return false;
        icon.Initialize(TreasureKind.item, itemId, null, null, size, 1, 1, forceAssignIconName: false);
        return true;
    }
}
