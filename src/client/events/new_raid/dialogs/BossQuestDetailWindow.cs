namespace Veylorn;

/// <summary>The details of a boss quest. They differ from any quest's only in what the page reads from the quest itself.</summary>
public sealed class BossQuestDetailWindow : PanelQuestDetailWindow
{
    public static new BossQuestDetailWindow? Create(SceneObject? parent) => Create<BossQuestDetailWindow>(PanelNewRaid.Folder + "NewRaidQuestDetailWindow", parent);
}
