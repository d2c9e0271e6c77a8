/*
 * Shows a reward item's icon and picks the badge over it; SetIconBatch is static and needs only a
 * sprite, so it also works without an instance of this class.
 */
namespace Veylorn;

/// <summary>A plan's reward, with a badge that says whether its stones count as paid.</summary>
public sealed class RoyalPlanShopItemIcon : Component
{
    const int FreebieItem = 43;

    [Ui] CommonItemIconExtend _icon;
    [Ui] Sprite IconBatch;

    public static RoyalPlanShopItemIcon? Create(SceneObject parent) => Resources.Instantiate<RoyalPlanShopItemIcon>("2D/Prefab/Shop/RoyalPlanShopItemIcon", parent);

    public void InitializeEx(ItemDetail item, bool cleared, CardResourceManager? resourceManager)
    {
        _icon.Initialize(item, cleared, resourceManager, resourceManager?.GetDummyIconTex());
        SetIconBatch(IconBatch, item.id, item.type, item.is_free);
    }

    public static void SetIconBatch(Sprite? iconBatch, int itemId, TreasureKind kind, bool isFree)
    {
        // The freebie item is tested first and so gets its badge whatever its kind. Otherwise only
        // stones are marked, and the sprite is hidden for anything else.
        var badge = itemId == FreebieItem ? "Shop_Icon_Freebie" : kind != TreasureKind.stone ? "" : isFree ? "Shop_Icon_Free" : "Shop_Icon_Compensation";
        iconBatch?.SpriteName = badge;
        iconBatch?.Object.Active = badge != "";
    }
}
