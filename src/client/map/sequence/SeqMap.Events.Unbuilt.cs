namespace Veylorn;

// The events' icons, banners and panels on the map. The scene calls each of these where it is due; the holders stand in its template.
public sealed partial class SeqMap
{
    /// <summary>Each frame. The icon of the experience campaign is kept by <see cref="UpdateExpUpIcon"/>.</summary>
    [Unbuilt("raid icons and event banners")] void UpdateMapDispStatus() { }

    [Unbuilt("the cover event's panel")] void InitCoverInfo() => Log.Unbuilt();
    [Unbuilt("the cover event's panel")] void HideCoverInfoButton() { }
    [Unbuilt("the mop-up's panel")] void InitMopUp() => Log.Unbuilt();
    [Unbuilt("the panels of cover event and mop-up")] void HideCoverPanels(bool cover, bool mopUp) { }
    [Unbuilt("the panels of cover event and mop-up")] void SetLinkIconsActive(bool cover, bool mopUp) { }
    [Unbuilt("the casino's information")] void InitCasinoInfo() => Log.Unbuilt();

    /// <returns>Whether it was open.</returns>
    [Unbuilt("the casino's information")] bool CloseCasinoRewardWindow() => false;

    [Unbuilt("the vortex's panel")] void InitUzu() => SequenceManager.FinishTransition();
    [Unbuilt("the vortex's panel")] void ResetUzuTransitionFlag() { }

    /// <summary>Hides the panels of cover event, mop-up and casino, and destroys the vortex's.</summary>
    [Unbuilt("the events' panels")] void HideEventPanels() { }

    /// <summary>Destroys those of cover event, mop-up, casino and vortex.</summary>
    [Unbuilt("the events' panels")] void DestroyEventPanels() { }

    /// <summary>A window of the cover event's or the mop-up's panel.</summary>
    [Unbuilt("the events' panels")] bool IsEventWindowOpen() => false;

    [Unbuilt("the raid boss's icon")] void SetRaidBossButtonActive(bool active) { }
    [Unbuilt("the raid boss's icon")] void DestroyRaidBossIcon() { }
    [Unbuilt("the removal of the raid icons")] void createOldNewRaidEventEndDialog(string message) => _commonDialog.Tell(message, ExitRaid);


    void ShowMissionInfo(int missionId) => _panelMapCommon?.ShowMissionWindow(PanelMissionWindow.MissionGroup.Event, missionId);
    void CallOpenMission(int tabId) => _panelMapCommon?.ShowMissionWindow(tabId);
}
