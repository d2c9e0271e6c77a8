namespace Veylorn;

/// <summary>A weapon's slots in a column, each with its rune or empty.</summary>
public sealed class WeaponRunesSimpleInfo : Component
{
    [Ui] Grid _grid;

    readonly List<RuneSimpleInfoItem> _itemList = [];

    public void SetRunes(CardResourceManager cache, int slotNum, DispRune[] runes)
    {
        _itemList.Resize(slotNum, "2D/Prefab/Compose/RuneSimpleInfoItem", _grid.Object);
        foreach (var (slot, row) in _itemList.Index())
            row.SetInfo(cache, runes.ElementAtOrDefault(slot));
        _grid.Reposition();
    }
}
