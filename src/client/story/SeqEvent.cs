namespace Veylorn;

/// <summary>The scene that plays a story.</summary>
public sealed class SeqEvent
{
    /// <summary>Hands over the drama that the scene plays next, and the scene to return to.</summary>
    [Unbuilt("the scene")]
    public static void SetDramaInfo(daDrama? drama, string title, int hero, string nextSeqName) => Log.Unbuilt();

    [Unbuilt("the scene")]
    public static void SetDramaInfo(daDrama? drama, string nextSeqName) => Log.Unbuilt();

    [Unbuilt("the scene")]
    public static void SetDramaInfo(int questID, int chapter, bool isBattleAfter, daDrama? dramaData, string? nextSeqName) => Log.Unbuilt();

    [Unbuilt("the scene")]
    public static void SetPtCharacter(int[]? ptChara) => Log.Unbuilt();
}
