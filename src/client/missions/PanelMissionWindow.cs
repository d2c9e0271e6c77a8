namespace Veylorn;

/// <summary>The window with the player's missions.</summary>
[Unbuilt("the window")]
public sealed partial class PanelMissionWindow : Component
{
    public enum MissionGroup { Daily, Weekly, Normal, Event, Start, Honor, Max }

    public static bool IsShown;

    public bool IsPanelIn { get; private set; }

    public void Initialize() => Log.Unbuilt();

    /// <summary>Opens on a mission, or closes when it is open already.</summary>
    public void OnSelectMission(Action<bool>? closeCallback, MenuMissionButton? button, MissionGroup group, int missionId) => Log.Unbuilt();

    /// <summary>Opens on an event's tab.</summary>
    public void OnSelectMission(Action<bool>? closeCallback, MenuMissionButton? button, int tabId) => Log.Unbuilt();

    public void Dismiss(bool destroy)
    {
        IsPanelIn = false;
        if (destroy)
            Object.Destroy();
    }
}
