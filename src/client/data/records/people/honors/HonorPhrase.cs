namespace Veylorn;

/// <summary>A word of an honor title.</summary>
public sealed class HonorPhrase
{
    /// <summary>A word stands at the top or the tail of a title.</summary>
    public enum PhraseType { None, Word, Center }

    const string NoWord = "（無）";

    public int phrase_id;
    public PhraseType type;
    public int group_id;
    public string phrase = "", hint = "";

    public int Id => phrase_id;
    public PhraseType Type => type;
    public int GroupId => group_id;
    public string Hint => hint;
    /// <summary>The word as the lists show it, and as the plate does.</summary>
    public string ListWord => phrase;
    public string PlateWord => phrase == NoWord ? "" : phrase;

    public bool IsCenter() => type == PhraseType.Center;

    public bool IsInitPhrase() =>
        IsCenter() || phrase_id is PlayerHonorData.InitPhraseTopId or PlayerHonorData.InitPhraseTailId;

    public static int CompareId(HonorPhrase a, HonorPhrase b) => a.phrase_id.CompareTo(b.phrase_id);
}
