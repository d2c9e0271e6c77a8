namespace Veylorn;

public static partial class UtilSpeedrun
{
    [Unbuilt("the marks of a speedrun's quest")]
    public static void SetSpeedrunQuestInfo(QuestDigest quest, SceneObjectBinder? binder) { }
}
