namespace Veylorn;

// The events' icons, banners and panels on the map. The scene calls each of these where it is due; the holders stand in its template.
public sealed partial class SeqMap
{
    [Unbuilt("the casino's information")] void InitCasinoInfo() => Log.Unbuilt();

    /// <returns>Whether it was open.</returns>
    [Unbuilt("the casino's information")] bool CloseCasinoRewardWindow() => false;


    void ShowMissionInfo(int missionId) => _panelMapCommon?.ShowMissionWindow(PanelMissionWindow.MissionGroup.Event, missionId);
    void CallOpenMission(int tabId) => _panelMapCommon?.ShowMissionWindow(tabId);
}
