/*
 * Gives fixed answers whatever it is asked: no marks are drawn, no try is free and no border
 * reward is due.
 */
namespace Veylorn;

public static partial class UtilSpeedrun
{
    [Unbuilt("the marks of a speedrun's quest")]
    public static void SetSpeedrunQuestInfo(QuestDigest quest, SceneObjectBinder? binder) { }

    [Unbuilt("the free tries")]
    public static bool IsApFree(QuestDigest quest, int time, bool checksPeriod) => false;

    [Unbuilt("the reward for a quick run")]
    public static bool IsExistSpeederunBorderTimeReward() => false;
}
