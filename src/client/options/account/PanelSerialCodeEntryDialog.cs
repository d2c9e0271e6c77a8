namespace Veylorn;

/// <summary>Takes a code that brings a present.</summary>
[Unbuilt("the dialog")]
public sealed partial class PanelSerialCodeEntryDialog : Component
{
    /// <param name="panelNotify">Pauses while the dialog is open.</param>
    public void Initialize(PanelNotify? panelNotify) => Log.Unbuilt();
}
