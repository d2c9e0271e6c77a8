namespace Veylorn;

/// <summary>The scene of the settings.</summary>
public sealed partial class SeqOption
{
    [Unbuilt("the scene")]
    public static void ClearStaticValues() => Log.Unbuilt();

    [Unbuilt("the scene")]
    public static void SetQuestClearEffect(QuestType type, int questId) => Log.Unbuilt();

    /// <summary>The story list opens on this quest.</summary>
    [Unbuilt("the scene")]
    public static void ShowSelectedQuest(QuestType type, int targetQuestId) => Log.Unbuilt();
}
