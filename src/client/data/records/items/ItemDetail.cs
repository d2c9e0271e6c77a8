namespace Veylorn;

/// <summary>A counted reference to anything a player can get, pay or own.</summary>
public sealed class ItemDetail
{
    public TreasureType treasure;
    public TreasureKind type;
    public int id;
    public long val;
    public float fever;
    public float bravely;
    public bool isClosed;
    public bool special;
    public bool is_free;

    public ItemDetail DeepCopy() => (ItemDetail)MemberwiseClone();

    public bool isCardType() => type.IsCard();

    public bool isCharaCard() => type is TreasureKind.card or TreasureKind.chara_lb;

    public bool IsRandomBox() => type == TreasureKind.box;

    /// <summary>Points of the mop-up event, not the general merit points.</summary>
    public bool IsMopUpPoint() => type == TreasureKind.event_point && id != daCover.COVER_POINT_ID;

    public bool IsAssetBundleIconItem() => type == TreasureKind.item && daItem.IsAssetBundleIconItem(id);

    public string GetNumTextForIcon() => type is TreasureKind.card or TreasureKind.box ? "" : $"×{val:#,0}";

    /// <summary>The line that announces a reward, such as "精靈石 50個".</summary>
    public static string GetItemName(ItemDetail? itemDetail)
    {
        if (itemDetail is null)
            return "";
        var unit = itemDetail.isCardType() ? "張"
            : itemDetail.IsRandomBox() ? ""
            : DataManager.item.GetUnit(itemDetail.type, itemDetail.id);
        return $"{ItemTreasureBox.GetItemNameByItemDetail(itemDetail)} {itemDetail.val}{unit}";
    }
}
