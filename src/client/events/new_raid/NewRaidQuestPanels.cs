/*
 * Keeps one helper selection screen alive between SetHelperSelect and DestroyAll. Both overloads
 * go through Open, which records the choice in the shared client data, creates the screen if there
 * is none, and hands it back to be initialized for the quest or the boss.
 */
namespace Veylorn;

/// <summary>Holds the helper selection for a quest of the new raid, and notes what it is for.</summary>
public sealed class NewRaidQuestPanels : Component
{
    PanelV3HelperSelect? _panelHelperSelect;
    CardResourceManager _resourceManager;
    MapTextureManager _mapTexManager;

    public bool IsReady => _panelHelperSelect;

    public void Initialize(CardResourceManager resourceManager, MapTextureManager mapTexManager) =>
        (_resourceManager, _mapTexManager) = (resourceManager, mapTexManager);

    public void SetHelperSelect(QuestDigest quest, Action<bool> execQuestCallback)
    {
        var screen = Open(quest.quest_id, null);
        if (quest.IsNewRaidBoss())
            screen.InitializeNewRaid(quest, _resourceManager, _mapTexManager, execQuestCallback);
        else
            screen.InitializeV4(quest, _resourceManager, _mapTexManager, execQuestCallback);
    }

    /// <summary>
    /// A raging boss is remembered by its own info, so -1 goes into lastQuestID and replaces the id
    /// of an earlier quest.
    /// </summary>
    public void SetHelperSelect(NewRaidQuestInfo boss, Action<bool> execQuestCallback) =>
        Open(-1, boss).InitializeNewRaid(boss, _resourceManager, _mapTexManager, execQuestCallback);
    /// <summary>
    /// A quest started without a helper reaches these calls with no screen open, and the null check
    /// then makes them do nothing.
    /// </summary>
    public void DismissPartySelect() => _panelHelperSelect?.HelperSelect.DismissPartyCheck();
    public void CancelHelperMode() => _panelHelperSelect?.HelperSelect.SetState(PanelHelperSelect.eHelperSelectState.Exit);
    public void ResetHelperSelectButtons() => _panelHelperSelect?.resetButtons();

    public void DestroyAll()
    {
        _panelHelperSelect?.Object.Destroy();
        _panelHelperSelect = null;
    }

    PanelV3HelperSelect Open(int questId, NewRaidQuestInfo? boss)
    {
        var client = DataManager.clientData;
        (client.lastQuestID, client.SelectNewRaidQuestInfo, client.lastPlayedRaidInfo, client.lastTotalWarTargetInfo) = (questId, boss, null, null);
        // A second call reuses the screen until DestroyAll clears the field.
        return _panelHelperSelect ??= Resources.Instantiate<PanelV3HelperSelect>(PanelV3HelperSelect.TemplatePath, Object)!;
    }
}
