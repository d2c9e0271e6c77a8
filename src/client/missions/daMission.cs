namespace Veylorn;

public sealed partial class daMission
{
    /// <summary>The group of an event mission's tab.</summary>
    public static int GetEventMissionId(int tabId) => tabId is 1 or 2 ? tabId : 3;

    [Unbuilt("the player's progress")]
    public void ClearProgress() => Log.Unbuilt();
}
