namespace Veylorn;

// What the events ask of the map.
public sealed partial class SeqMap
{
    /// <summary>Each frame. The icon of the experience campaign is kept by <see cref="UpdateExpUpIcon"/>.</summary>
    void UpdateMapDispStatus()
    {
        UpdateRaidIcons();
        UpdateCoverStatus();
    }

    void ShowMissionInfo(int missionId) => _panelMapCommon?.ShowMissionWindow(PanelMissionWindow.MissionGroup.Event, missionId);
    void CallOpenMission(daMission.EventMissionId tabId) => _panelMapCommon?.ShowMissionWindow(tabId);
}
