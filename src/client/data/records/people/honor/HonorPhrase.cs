namespace Veylorn;

/// <summary>A word of an honor title.</summary>
public sealed class HonorPhrase
{
    const int CenterType = 2;
    const string NoWord = "（無）";

    public int phrase_id, type, group_id;
    public string phrase = "", hint = "";

    public int Id => phrase_id;
    public int Type => type;
    public int GroupId => group_id;
    public string Hint => hint;
    /// <summary>The word as the lists show it, and as the plate does.</summary>
    public string ListWord => phrase;
    public string PlateWord => phrase == NoWord ? "" : phrase;

    public bool IsCenter() => type == CenterType;

    public bool IsInitPhrase() =>
        IsCenter() || phrase_id is PlayerHonorData.InitPhraseTopId or PlayerHonorData.InitPhraseTailId;

    public static int CompareId(HonorPhrase a, HonorPhrase b) => a.phrase_id.CompareTo(b.phrase_id);
}
