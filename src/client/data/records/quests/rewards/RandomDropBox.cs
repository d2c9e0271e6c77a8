namespace Veylorn;

public sealed class RandomDropBox
{
    public RandomDropBoxItem[]? item_list;
    public bool is_nest;
    public string? title;
    public int _id;

    public List<RandomDropBoxItem>? GetItemList(bool containChildren) =>
        item_list is null ? null : [.. DataManager.randomDropBox.ItemsOf(this, containChildren, [_id])];
}

/// <summary>One thing that a box may contain; for a nested box <see cref="id"/> is the box's.</summary>
public sealed class RandomDropBoxItem
{
    public TreasureKind type;
    public int id;
    public long val;
    public bool is_rare;
}
