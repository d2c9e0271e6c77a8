/*
 * Keeps the notice mode and reports whether notices are still running. CheckNotification goes
 * straight to None, the value IsWaitMode tests for, so a caller that waits on the notices finds
 * them finished at once.
 */
namespace Veylorn;

/// <summary>Shows the map's notices one after another.</summary>
[Unbuilt("the notices")]
public sealed partial class PanelNotify : Component
{
    public enum NotifyMode { CheckEntry = 0, MasterDataUpdate = 5, SpecialNews = 25, None = 175 }

    public NotifyMode notifyMode { get; set; }

    /// <summary>No further notice opens meanwhile.</summary>
    public bool pause { get; set; }

    public void Initialize(SceneObject owner, SceneObject rootDrama, PanelCommonMenu? commonMenu) => Log.Unbuilt();
    public void CheckNotification() => notifyMode = NotifyMode.None;
    public bool IsWaitMode() => notifyMode == NotifyMode.None;
    public void showUpdateMasterData(bool flag) => SequenceManager.ReturnToTitle();
}
