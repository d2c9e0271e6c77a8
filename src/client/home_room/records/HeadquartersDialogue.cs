namespace Veylorn;

/// <summary>What two characters say to each other in the headquarters.</summary>
public sealed partial class HeadquartersDialogue
{
    public HeadquartersDialogueInfo[]? dialogueInfo { get; private set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        if (Json.ReadRows<HeadquartersDialogueInfo>(dic, "head_quarter_dialogue_info") is not { } pairs)
            return;
        SetCid(pairs);
        dialogueInfo = pairs;
    }

    /// <summary>The dialogues of two characters, named in any order; none when the smaller id has none with anybody.</summary>
    public HeadquartersDialogueList[]? GetHeadquartersDialogueList(int cid1, int cid2) =>
        Array.Find(dialogueInfo ?? [], info => info.cid == Math.Min(cid1, cid2)) is { } own
            ? [.. (own.head_quarter_dialogue_list ?? []).OfType<HeadquartersDialogueList>().Where(one => one.target_cid == Math.Max(cid1, cid2))] : null;

    public void Clear() => dialogueInfo = null;

    /// <summary>The table names the first of the two only once for all of that one's dialogues.</summary>
    static void SetCid(HeadquartersDialogueInfo[] pairs)
    {
        foreach (var pair in pairs)
            foreach (var dialogue in pair.head_quarter_dialogue_list ?? [])
                dialogue?.cid = pair.cid;
    }
}

/// <summary>All dialogues of the character with the smaller id.</summary>
public sealed class HeadquartersDialogueInfo
{
    public int cid;
    public HeadquartersDialogueList?[]? head_quarter_dialogue_list;
}

public sealed class HeadquartersDialogueList
{
    public int cid, target_cid;
    public HeadquartersTalkData[]? saying;

    public string GetCharaName() => $"{DataManager.chara.get(cid)?.name}X{DataManager.chara.get(target_cid)?.name}";
}

public sealed class HeadquartersTalkData
{
    /// <summary>The speaker's id.</summary>
    public int index;
    public string text = "";
}
