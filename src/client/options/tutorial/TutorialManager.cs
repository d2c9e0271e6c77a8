namespace Veylorn;

/// <summary>Leads a new player through the first steps.</summary>
public static partial class TutorialManager
{
    public const int _tutorialQuestID = 210001;
    public const string _playerPrefSkipTutorial = "SkipTutorial";
    const int LastStep = 20;

    public static int _tutorialStep = -1;

    static int Step => DataManager.user.player?.tutorial ?? LastStep + 1;

    public static bool IsTutorial() => Step is >= 0 and <= LastStep;

    public static void UpdateTutorialStep() => _tutorialStep = Step;

    /// <summary>Prepares the step at which the player stopped.</summary>
    [Unbuilt("the steps of the tutorial")]
    public static void StartTutorial(bool changeSequence) => Log.Unbuilt();

    /// <summary>The scene in which a step takes place.</summary>
    public static string GetTutorialSeqName(int step) => step switch
    {
        > LastStep => "Map",
        -1 => "Intro",
        _ when LocalSettings.GetInt(_playerPrefSkipTutorial) == 1 && _tutorialStep < LastStep => "Intro",
        <= 2 => "Intro",
        3 or 4 => "Event",
        12 => "Lottery",
        _ => "Map",
    };

    /// <summary>The first map as a new player finds it.</summary>
    [Unbuilt("the first lotteries of the towns")]
    public static void InitPlayerPrefs()
    {
        LocalSettings.Set("WorldId", 1);
        LocalSettings.Set("BattlePartyIdx", 0);
        foreach (var area in DataManager.map.getAreas() ?? [])
            LocalSettings.Set($"LastFrom{area.areaId}", -1);
    }
}
