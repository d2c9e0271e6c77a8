/*
 * Records hearts, presents by character and quest plays, and gives totals of them. Data arrives
 * through AppendFromJsonData, which may carry only part of the record: entries it brings replace
 * or join those held, and the rest stays. Characters are compared by their source id, so that any
 * version leads to the same entry. Each total is 0 as long as nothing was read.
 */
namespace Veylorn;

/// <summary>How the player has treated the characters in the headquarters.</summary>
public sealed partial class HeadquarterCommunication
{
    public int heart_cnt;
    public HeadquarterCharaPresent[]? presents;
    public HeadquarterUniverseQuest[]? quests;

    /// <summary>
    /// A negative count is shown as 0.
    /// </summary>
    public int TotalHeartCount => Math.Max(heart_cnt, 0);

    /// <summary>All versions of a character count as one.</summary>
    public int GetPresentTotalNum(int cid) => Array.Find(presents ?? [], chara => chara.IsTargetChara(cid))?.GetPresentTotalNum() ?? 0;

    /// <summary>
    /// Adds up one item over all characters. Negative ids, such as BelovedItem.PresentItemNone,
    /// give 0 at once.
    /// </summary>
    public int GetTargetPresentTotalNum(int itemId) =>
        itemId < 0 ? 0 : presents?.SelectMany(chara => chara.items ?? []).Where(set => set.item_id == itemId).Sum(set => set.cnt) ?? 0;

    public int GetTotalUniverseQuestPlayedConut() => quests?.Sum(quest => quest.cnt) ?? 0;

    /// <summary>New entries take the place of the old ones for the same character or quest.</summary>
    public void AppendFromJsonData(Dictionary<string, object?> data)
    {
        // The number replaces the old one and is not added to it; without the key the old count
        // stays.
        if (data.TryGetValue("heart_cnt", out var hearts))
            heart_cnt = Json.ToConvertInt32(hearts);
        presents = Merge(presents, Json.ReadRows<HeadquarterCharaPresent>(data, "presents"), chara => chara.src_cid);
        quests = Merge(quests, Json.ReadRows<HeadquarterUniverseQuest>(data, "quests"), quest => quest.quest_id);
    }

    /// <summary>
    /// Merges by key into a new array and leaves the held one unchanged. Held keys 1, 2 with added
    /// 2, 3 give 1, the new 2, then 3.
    /// </summary>
    static T[]? Merge<T>(T[]? held, T[]? added, Func<T, int> key)
    {
        // With one side missing the other is taken as it is, and null comes out only if both are
        // null.
        if (held is null || added is null)
            return added ?? held;
        var merged = held.ToList();
        foreach (var entry in added)
        {
            // Searches the merged list, so a second added entry with the same key replaces the
            // first.
            var at = merged.FindIndex(old => key(old) == key(entry));
            if (at < 0)
                merged.Add(entry);
            else
                merged[at] = entry;
        }
        return [.. merged];
    }
}

/// <summary>What one character was given.</summary>
public sealed class HeadquarterCharaPresent
{
    public int src_cid;
    public PresentSet[]? items;

    /// <summary>
    /// Both ids are turned into source ids, so the entry matches whichever version either side
    /// names.
    /// </summary>
    public bool IsTargetChara(int cid) => DataManager.chara.getSrcOrOwnCharaId(cid) == DataManager.chara.getSrcOrOwnCharaId(src_cid);
    public int GetPresentTotalNum() => items?.Where(static set => set.IsValid()).Sum(static set => set.cnt) ?? 0;
}

public sealed class PresentSet
{
    public int item_id, cnt;

    /// <summary>
    /// Keeps items of other kinds and negative counts out of a character's total.
    /// </summary>
    public bool IsValid() => daItem.IsHeadQuartersItem(item_id) && cnt >= 0;
}

public sealed class HeadquarterUniverseQuest
{
    public int quest_id, cnt;
}
