/*
 * Holds at most one helper choice and one party window, each created on demand under its own node.
 * Both ways write clientData.lastQuestID, from which the map later reopens the quest. DestoryAll
 * empties both fields, so IsDispWindow turns false and the next call creates new panels.
 */
namespace Veylorn;

/// <summary>What stands between a quest of the fourth map and its entry: the choice of a helper, or the quest's own party.</summary>
public sealed class V4QuestPanels : Component
{
    [Ui] SceneObject _nullHelperSelect, _nullSpPartyWindow;

    PanelV3HelperSelect? _panelHelperSelect;
    PanelSPPartyWindow? _panelSpPartyWindow;

    public bool IsDispWindow => _panelHelperSelect || _panelSpPartyWindow;
    public bool IsReady => IsDispWindow;

    /// <summary>
    /// The quest must exist, since its digest is used without a null check;
    /// V4MapManager.SetSequence tests that first. An existing panel is kept and only initialized
    /// again.
    /// </summary>
    public void InitHelperSelect(int questId, CardResourceManager cards, MapTextureManager textures, Action<bool> execQuestCallback)
    {
        _panelHelperSelect ??= Resources.Instantiate<PanelV3HelperSelect>(PanelV3HelperSelect.TemplatePath, _nullHelperSelect);
        _panelHelperSelect?.InitializeV4(DataManager.quest.getDigestProgress(questId)!, cards, textures, execQuestCallback);
        var client = DataManager.clientData;
        (client.lastQuestID, client.lastPlayedRaidInfo, client.lastTotalWarTargetInfo) = (questId, null, null);
    }

    public void ShowSpPartyWindow(QuestDigest quest, CardResourceManager cards, Action execQuestCallback, Action enterCharaInfo, Action exitCharaInfo)
    {
        if (!_panelSpPartyWindow)
            _panelSpPartyWindow = PanelSPPartyWindow.Create(_nullSpPartyWindow);
        if (!_panelSpPartyWindow)
            return;
        // The answer comes later, when DestoryAll may have emptied the field, so the callback
        // keeps its own reference to the window.
        var window = _panelSpPartyWindow;
        window.Initialize(Object, cards, quest);
        window.BringIn(yes =>
        {
            if (!this)
                return;
            if (yes)
            {
                // The quest is recorded and the helper of an earlier choice cleared before the
                // callback enters the quest, which is fought with its own party.
                DataManager.clientData.lastQuestID = quest.quest_id;
                DataManager.battle.selectedHelper = null;
                execQuestCallback();
            }
            window.Dismiss(true);
            _panelSpPartyWindow = null;
        }, enterCharaInfo, exitCharaInfo);
    }

    public void ResetHelperSelectButtons() => _panelHelperSelect?.resetButtons();

    public void DestoryAll()
    {
        _panelHelperSelect?.Object.Destroy();
        _panelSpPartyWindow?.Object.Destroy();
        (_panelHelperSelect, _panelSpPartyWindow) = (null, null);
    }
}
