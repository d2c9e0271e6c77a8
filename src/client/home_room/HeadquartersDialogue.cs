/*
 * Keeps the dialogues read from a dictionary, grouped by the first character's id.
 * FromJSONDictionary replaces the whole set or, when the key yields no rows, leaves the previous
 * one; Clear empties it.
 */
namespace Veylorn;

/// <summary>What two characters say to each other in the headquarters.</summary>
[Unbuilt("the choice of a dialogue")]
public sealed partial class HeadquartersDialogue
{
    public HeadquartersDialogueInfo[]? dialogueInfo { get; private set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        if (Json.ReadRows<HeadquartersDialogueInfo>(dic, "head_quarter_dialogue_info") is not { } pairs)
            return;
        // Copies the group's id into each of its dialogues, so that a dialogue taken alone still
        // tells both speakers. Missing lists and null entries are skipped.
        foreach (var pair in pairs)
            foreach (var dialogue in pair.head_quarter_dialogue_list ?? [])
                dialogue?.cid = pair.cid;
        dialogueInfo = pairs;
    }

    public void Clear() => dialogueInfo = null;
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
}

public sealed class HeadquartersTalkData
{
    public string text = "";
}
