namespace Veylorn;

public sealed partial class UniverseQuestData
{
    public const string QuestIconName = "QI_UniverseQuest", XwrQuestIconName = "QI_UniverseQuest03";
}
