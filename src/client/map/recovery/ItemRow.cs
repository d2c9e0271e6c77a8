namespace Veylorn;

/// <summary>What the rows of the recovery window and of the boost window share: an item, how many the player has, and what it does.</summary>
public abstract class ItemRow : Component
{
    const int NameAboveNote = 16;
    protected static readonly Color EffectColor = new(1, 0, 0);

    [Ui] protected Button _btnItem;
    [Ui] protected Label _itemName, _txtInfo;
    [Ui] Sprite _itemIcon;
    [Ui] Label _itemNum;

    public TreasureKind ItemType { get; private set; } = TreasureKind.item;
    public int ItemId { get; private set; }

    protected static long Owned(TreasureKind type, int id) => DataManager.user.player is not { } player ? 0 : type == TreasureKind.stone ? player.soulStone : player.GetItemNum(id);

    protected void Show(TreasureKind type, int id, long owned, string effect, bool hasNote)
    {
        (ItemType, ItemId, _itemNum.Text, _txtInfo.Text) = (type, id, $"{owned}個", effect);
        (_itemIcon.SpriteName, _itemName.Text) = ItemTreasureBox.GetIconNameByItemDetail(type, id);
        _itemName.Object.LocalY = hasNote ? NameAboveNote : 0;
    }
}
