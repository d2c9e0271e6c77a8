namespace Veylorn;

/// <summary>Shows the map's notices one after another.</summary>
[Unbuilt("the notices")]
public sealed partial class PanelNotify : Component;
