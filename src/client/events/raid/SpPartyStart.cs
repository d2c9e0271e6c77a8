namespace Veylorn;

/// <summary>Starts a quest that brings its own party, and so needs no helper.</summary>
static class SpPartyStart
{
    /// <param name="showsInfo">A member's information takes the screen, or gives it back.</param>
    public static PanelSPPartyWindow? Show(Component owner, SceneObject parent, CardResourceManager cards, QuestDigest quest, Action start, Action<bool> showsInfo)
    {
        var window = PanelSPPartyWindow.Create(parent);
        window?.Initialize(owner.Object, cards, quest);
        window?.BringIn(yes =>
        {
            if (!owner)
                return;
            if (yes)
            {
                (DataManager.clientData.lastQuestID, DataManager.battle.selectedHelper) = (quest.quest_id, null);
                start();
            }
            window.Dismiss(true);
        }, () => showsInfo(true), () => showsInfo(false));
        return window;
    }
}
