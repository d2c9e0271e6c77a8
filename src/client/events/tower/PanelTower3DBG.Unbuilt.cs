namespace Veylorn;

/// <summary>The tower behind its screen.</summary>
[Unbuilt("the background")]
public sealed partial class PanelTower3DBG : Component
{
    public enum AnimMode { None }
}
