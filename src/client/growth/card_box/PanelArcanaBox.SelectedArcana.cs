namespace Veylorn;

// What can be done to any selection, also to a copy that a dialog keeps.
public sealed partial class PanelArcanaBox
{
    /// <summary>A chosen entry and how many of it. Whoever shares the entry sees its count change.</summary>
    public sealed class SelectedArcana(ArcanaInfo arcana, long selectedNum)
    {
        public ArcanaInfo arcana { get; } = arcana;
        public long selectedNum = selectedNum;
    }

    public static long GetResourceNum(IEnumerable<SelectedArcana>? list) => list?.Sum(entry => entry.selectedNum) ?? 0;

    public static bool ContainsSelectedCardInfo(List<SelectedArcana> list, CardInfo card) => Find(list, card, null) is not null;
    public static bool ContainsSelectedArcanaItem(List<SelectedArcana> list, ArcanaItem item) => GetSelectedArcana(list, item) is not null;
    public static SelectedArcana? GetSelectedArcana(List<SelectedArcana> list, ArcanaItem item) => Find(list, null, item);
    public static long GetSelectedArcanaNum(List<SelectedArcana> list, ArcanaItem item) => GetSelectedArcana(list, item)?.selectedNum ?? 0;

    public static void IncSelectedArcana(List<SelectedArcana> list, ArcanaInfo arcana) => Add(list, arcana, 1);

    /// <summary>Takes one of an entry out of a selection; the last one takes the entry with it.</summary>
    public static void DecSelectedArcana(List<SelectedArcana> list, ArcanaInfo arcana) => Add(list, arcana, -1);

    public static void IncMaxSelectedArcanaItem(List<SelectedArcana> list, ArcanaItem item, long restNum) => Add(list, new(item), restNum);

    /// <summary>Never more than the player owns.</summary>
    static void Add(List<SelectedArcana> list, ArcanaInfo arcana, long count)
    {
        if (Find(list, arcana.cardInfo, arcana.itemInfo) is not { } entry)
            list.Add(entry = new(arcana, 0));
        entry.selectedNum = Math.Clamp(entry.selectedNum + count, 0, arcana.Num);
        if (entry.selectedNum == 0)
            list.Remove(entry);
    }

    static SelectedArcana? Find(List<SelectedArcana> list, CardInfo? card, ArcanaItem? item)
    {
        foreach (var entry in list)
            if (item is null ? entry.arcana.cardInfo?.idx == card?.idx : entry.arcana.CompareItem(item))
                return entry;
        return null;
    }
}
