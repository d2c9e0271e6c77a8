/*
 * Keeps what the last scene leaves in one static record, which outlives the change of scene and is
 * read by OnStart. Each SetDramaInfo overload replaces the whole record, so values it does not
 * take fall back to their defaults, and SetPtCharacter has to be called after it.
 */
namespace Veylorn;

// What the scene before leaves for this one.
public sealed partial class SeqEvent
{
    /// <param name="nextSequence">Null lets this scene choose.</param>
    sealed record DramaInfo(daDrama? dramaData, string? nextSequence)
    {
        /// <summary>
        /// Asked once, when the record is made; the copy that SetPtCharacter makes keeps the
        /// answer.
        /// </summary>
        public bool isTutorial { get; } = SequenceManager.IsTutorial();
        /// <summary>
        /// Negative for no quest, and OnStart then looks up no digest.
        /// </summary>
        public int questID { get; init; } = -1;
        public int chapter { get; init; }
        public bool isBattleAfter { get; init; }
        public int conquestID { get; init; } = -1;
        public int[]? ptCharaIds { get; init; }
        public string _title { get; init; } = "";
        public int _hero { get; init; } = -1;
    }

    static DramaInfo? _info;

    public static void SetDramaInfo(int questID, int chapter, bool isBattleAfter, daDrama? dramaData, string? nextSeqName) =>
        _info = new(dramaData, nextSeqName) { questID = questID, chapter = chapter, isBattleAfter = isBattleAfter };

    public static void SetDramaInfo(daDrama? dramaData, string? nextSeqName) => _info = new(dramaData, nextSeqName);

    public static void SetDramaInfo(daDrama? dramaData, string titleTxt, int heroId, string? nextSeqName) =>
        _info = new(dramaData, nextSeqName) { _title = titleTxt, _hero = heroId };

    public static void SetDramaInfo(int conquestID, daDrama? dramaData, string? nextSeqName) => _info = new(dramaData, nextSeqName) { conquestID = conquestID };

    /// <summary>For the branches of the drama that was just handed over.</summary>
    public static void SetPtCharacter(IEnumerable<int>? ptChara) => _info = _info is null ? null : _info with { ptCharaIds = ptChara?.ToArray() };
}
