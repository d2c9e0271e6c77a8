/*
 * Supplies the icon names and the drama title for both kinds of anomaly, while its two dispatch
 * hooks only call Log.Unbuilt and compare nothing.
 */
namespace Veylorn;

public sealed partial class UniverseQuestData
{
    public const string QuestIconName = "QI_UniverseQuest", XwrQuestIconName = "QI_UniverseQuest03";

    [Unbuilt("the change of the universe gauge by a battle")]
    public void OnPreDispatchServerData() => Log.Unbuilt();

    [Unbuilt("the change of the universe gauge by a battle")]
    public void OnPostDispatchServerData() => Log.Unbuilt();

    public static string GetDramaTitle(QuestType questType) => questType == QuestType.XwrUniverse ? "交差異變發生！" : "異變發生！";
}
