namespace Veylorn;

/// <summary>What the random boxes may contain. The server draws; the client only shows.</summary>
public sealed class daRandomDropBox
{
    public RandomDropBox[]? masterData { get; private set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        masterData = Json.ReadRows<RandomDropBox>(dic, "random_drop_box") ?? masterData;

    public void Clear() => masterData = null;

    public RandomDropBox? GetRandomDropBox(int boxId) => masterData?.FirstOrDefault(box => box._id == boxId);

    /// <summary>The items of every box with the id, those of boxes inside it only when asked for.</summary>
    public List<RandomDropBoxItem>? GetRandomDropBoxItemList(int boxId, bool containChildren) =>
        masterData is null ? null : [.. ItemsOf(boxId, containChildren, [])];

    /// <summary>The box's items, rare ones first. A box that lies in itself is opened once.</summary>
    internal IEnumerable<RandomDropBoxItem> ItemsOf(RandomDropBox box, bool containChildren, int[] opened) =>
        (box.item_list ?? []).SelectMany<RandomDropBoxItem, RandomDropBoxItem>(item =>
            item.type != TreasureKind.box ? [item]
            : containChildren && !opened.Contains(item.id) ? ItemsOf(item.id, true, opened)
            : []).OrderByDescending(item => item.is_rare);

    IEnumerable<RandomDropBoxItem> ItemsOf(int boxId, bool containChildren, int[] opened) =>
        (masterData ?? []).Where(box => box._id == boxId).SelectMany(box => ItemsOf(box, containChildren, [.. opened, boxId]));
}
