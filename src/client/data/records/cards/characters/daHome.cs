namespace Veylorn;

/// <summary>The regions that characters come from, in the table's order.</summary>
public sealed class daHome
{
    public HomeDesc[]? homelist;

    public void FromJSONDictionary(Dictionary<string, object?> dic) => homelist = Json.ReadRows<HomeDesc>(dic, "homelist") ?? homelist;

    public void clear() => homelist = null;

    public HomeDesc? find(int id)
    {
        if (homelist is null)
            Log.Error("homelist master == null");
        return homelist?.FirstOrDefault(home => home.home_id == id);
    }

    public string GetName(int id) => find(id)?.name ?? "這個地區";

    /// <summary>The regions of the player's characters by id: of one generation (1 or 2, 3, 4) or of all.</summary>
    public static SortedDictionary<int, string> GetIndexNameList(int version = -1) => ByID(
        from cid in DataManager.user.player?.ownedCard ?? []
        let chara = DataManager.chara.get(cid)
        where chara is not null && IsOfVersion(chara, version)
        from id in new[] { chara.home, chara.battle_home }
        select DataManager.home.find(id));

    /// <summary>Every region that a filter offers, by id.</summary>
    public SortedDictionary<int, string> GetAllIndexNameList() =>
        ByID((homelist ?? []).Where(home => home.home_id is not (11 or 13)));

    static bool IsOfVersion(charaParameter chara, int version) => version switch
    {
        1 or 2 => chara.isVersion1_2,
        3 => chara.isVersion3,
        4 => chara.isVersion4,
        _ => true,
    };

    static SortedDictionary<int, string> ByID(IEnumerable<HomeDesc?> homes)
    {
        var names = new SortedDictionary<int, string>();
        foreach (var home in homes)
            if (home is not null)
                names.TryAdd(home.home_id, home.name ?? "");
        return names;
    }
}
