/*
 * Tabulates the tutorial's steps and answers from the table where a step is played, which script
 * section it starts with, and whether the present scene ends it. A step's number is its index into
 * Steps, and Current looks up _tutorialStep there; outside the table, the scene and chapter
 * lookups fall back to fixed answers. The scene lookup also depends on the skip setting through
 * IsSkipping.
 */
namespace Veylorn;

public static partial class TutorialManager
{
    public enum TutorialStep
    {
        None = -1, IntroDrama, UserNameEntry, IntroEnd, TutorialQuest_1, TutorialQuest_2, SelectRouteQuest, RouteBattle_1,
        TownEvent_IntroToMainQuest, MainQuest_1_1, TownEvent_ChapterInfo, MainQuest_1_2, TownEvent_DirectToBar, FortuneTellerComment,
        MainQuest_2_1, TownEvnet_PartyInfo, MainQuest_2_2, TownEvent_HelperActive, RouteBattle_2, RouteBattle_3, IntroduceCompose,
        DirectToPresent, Max,
    }

    /// <param name="Chapter">The section of its script; -1 for none.</param>
    /// <param name="EndsIn">How the names of the scenes begin that may end it; null where the server ends it by itself.</param>
    /// <param name="IsPlainBattle">Its battle has no lesson.</param>
    sealed record Step(string Scene, int Chapter, string? EndsIn = null, bool IsPlainBattle = false);

    const string Anywhere = "", Battle = "Battle";

    /// <summary>
    /// Order and count must match TutorialStep from IntroDrama at 0 to DirectToPresent at 20; a
    /// step put into only one of the two shifts the entries after it.
    /// </summary>
    static readonly Step[] Steps =
    [
        new("Intro", -1),
        new("Intro", 1),
        new("Intro", 2),
        new("Event", -1, Battle),
        new("Event", -1, Battle),
        new("Map", 1, "Reward"),
        new("Map", 1, IsPlainBattle: true),
        new("Map", 2, Anywhere),
        new("Map", 3, IsPlainBattle: true),
        new("Map", 4, Anywhere),
        new("Map", 5, IsPlainBattle: true),
        new("Map", 6),
        new("Lottery", 8, "Lottery"),
        new("Map", 1),
        new("Map", 2),
        new("Map", 4),
        new("Map", 5, "Map"),
        new("Map", 6),
        new("Map", 7, IsPlainBattle: true),
        new("Map", 8),
        new("Map", 11, Anywhere),
    ];

    static Step? Current => Steps.ElementAtOrDefault((int)_tutorialStep);

    /// <summary>Whether the current step ends in this scene.</summary>
    public static bool IsTutorialSequence() => IsTutorial() && Current?.EndsIn is { } scene && Scenes.Current.StartsWith(scene, StringComparison.Ordinal);

    /// <summary>
    /// RouteBattle_1 counts while the map is open, but not in a scene whose name begins with
    /// Battle.
    /// </summary>
    public static bool IsTutorialBattle() => _tutorialStep is not (TutorialStep.None or TutorialStep.Max)
        && !(Current is { IsPlainBattle: true } && Scenes.Current.StartsWith(Battle, StringComparison.Ordinal));

    /// <summary>The scene in which a step takes place.</summary>
    public static string GetTutorialSeqName(int step) => step >= Steps.Length ? "Map" : step < 0 || IsSkipping ? "Intro" : Steps[step].Scene;

    /// <summary>
    /// After DirectToPresent this asks for 21, which is past the table, and gets Map.
    /// </summary>
    public static string GetNextTutorialSequence() => GetTutorialSeqName((int)_tutorialStep + 1);

    public static int GetDramaChapter(int step) => Steps.ElementAtOrDefault(step)?.Chapter ?? -1;

    /// <summary>
    /// The first match wins: 2 gives A, 4 gives B, 12 gives C and 13 gives D; None at -1 also falls
    /// to A.
    /// </summary>
    public static string GetPartName(int step) => (TutorialStep)step switch
    {
        <= TutorialStep.IntroEnd => "A",
        <= TutorialStep.TutorialQuest_2 => "B",
        <= TutorialStep.FortuneTellerComment => "C",
        _ => "D",
    };

    public static string GetCurrentPartName() => GetPartName((int)_tutorialStep);
}
