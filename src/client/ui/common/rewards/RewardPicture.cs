namespace Veylorn;

/// <summary>Where the icon of a reward comes from.</summary>
/// <param name="Folder">The bundle folder; empty for sprites, and for cards, which the screen's cache loads.</param>
readonly record struct RewardPicture(RewardPicture.Source From, string Name, string Folder = "")
{
    public enum Source { Sprite, Card, Item, Honor, Point }

    /// <param name="hasCache">The screen can load pictures of cards.</param>
    /// <param name="sprite">What the atlas has for it.</param>
    public static RewardPicture Of(TreasureKind kind, int id, CommonItemIcon.Size size, bool hasCache, string sprite) => kind switch
    {
        _ when hasCache && kind.IsCard() => new(Source.Card, CharaPicture.Icon(id)),
        TreasureKind.box => new(Source.Item, sprite, daItem.AssetBundlePath),
        TreasureKind.honor_phrase => new(Source.Honor, CommonItemIcon.getHonorPhraseName(size), daItem.AssetBundlePath),
        TreasureKind.honor_plate => new(Source.Honor, CommonItemIcon.getHonorPlateName(size), daItem.AssetBundlePath),
        TreasureKind.item when daItem.IsArcanaItem(id) => new(Source.Card, ArcanaItem.GetIconName(id)),
        TreasureKind.item when daItem.IsAssetBundleIconItem(id) =>
            new(Source.Item, daItem.GetIconName(id, size == CommonItemIcon.Size.Size_S ? daItem.IconSize.Size_S : daItem.IconSize.Size_M), daItem.AssetBundlePath),
        TreasureKind.event_point when id != daCover.COVER_POINT_ID => new(Source.Point, DataManager.gameinfo.cover?.point_list?.GetIcon(id, PointSize(size)) ?? "", "Bundle/MopUp"),
        _ => new(Source.Sprite, sprite),
    };

    /// <summary>The sprite that is drawn for just this size, where there is one.</summary>
    public static string SpriteFor(TreasureKind kind, int id, CommonItemIcon.Size size, string sprite)
    {
        var isSmall = size < CommonItemIcon.Size.Size_L;
        switch (kind, (ItemCode)id)
        {
            case (TreasureKind.stone, _):
                return size switch { CommonItemIcon.Size.Size_S => "Main_Icon01_Stone01_03", CommonItemIcon.Size.Size_M => "Main_Icon01_Stone01_02", _ => "Main_Icon01_Stone01_01" };
            case (TreasureKind.item, ItemCode.GACHA_JEWEL):
                return isSmall ? "Main_Icon01_Jewel01_02" : "Main_Icon01_Jewel01_01";
            case (TreasureKind.item, ItemCode.GACHA_COIN):
                return isSmall ? "Main_Icon01_Coin05_02" : "Main_Icon01_Coin05_01";
            case (TreasureKind.item, _):
                DebugUtils.LogError($"Undefined ItemId :{id}");
                return sprite;
            default:
                return sprite;
        }
    }

    static CoverPoint.IconSize PointSize(CommonItemIcon.Size size) => size == CommonItemIcon.Size.Max ? CoverPoint.IconSize.Size_M : (CoverPoint.IconSize)size;
}
