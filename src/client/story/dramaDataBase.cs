namespace Veylorn;

/// <summary>The dramas that one request has brought, by quest and in the order of their chapters.</summary>
public sealed class dramaDataBase
{
    readonly Dictionary<int, List<daDrama>> dramaDB = [];

    /// <summary>A chapter that is there already takes what the new record has.</summary>
    public void add(daDrama drama)
    {
        drama.ver = DataManager.getServerTime();
        if (!dramaDB.TryGetValue(drama.dramaID, out var chapters))
            dramaDB[drama.dramaID] = chapters = [];
        if (chapters.Find(known => known.chapter == drama.chapter) is { } old)
            (old.charaList, old.opening, old.ending) = (drama.charaList ?? old.charaList, drama.opening ?? old.opening, drama.ending ?? old.ending);
        else
            chapters.Add(drama);
        chapters.Sort(static (a, b) => a.chapter.CompareTo(b.chapter));
    }

    public List<daDrama>? findDrama(int questID) => dramaDB.GetValueOrDefault(questID);

    public int getVersion(int questID, int chapter) => findDrama(questID)?.Find(drama => drama.chapter == chapter)?.ver ?? 0;
}
