namespace Veylorn;

// What the residents say, and how they move.
public sealed partial class daHeadquarters
{
    public HeadquartersSayingInfo? GetTalk1Data(int cid) => talk1.GetSayingInfo(cid);
    public int GetTalk1Num(int cid) => GetTalk1Data(cid)?.Lines.Length ?? 0;
    public string? GetTalk1String(int cid, int index) => GetTalk1Data(cid)?.Lines is { Length: > 0 } lines ? lines[Math.Clamp(index, 0, lines.Length - 1)] : null;
    public HeadquartersDialogueList[]? GetTalk2Data(int cid1, int cid2) => talk2.GetHeadquartersDialogueList(cid1, cid2);

    /// <summary>The dialogues of every pair of residents; none in an empty home.</summary>
    public List<HeadquartersDialogueList>? GetTalk2List() => home.cid is { Length: > 0 } residents
        ? [.. residents.SelectMany((first, at) => residents.Skip(at + 1).SelectMany(second => GetTalk2Data(first, second) ?? []))] : null;

    public HeadquartersMotionData? GetHeadquartersMotionData(int motionId) => Array.Find(hq_motion ?? [], row => row.hq_motionid == motionId);
}
