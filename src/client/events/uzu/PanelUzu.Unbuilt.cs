/*
 * Offers the vortex panel's calls without building it: Create gives null, and Initialize only
 * calls Log.Unbuilt.
 */
namespace Veylorn;

/// <summary>The stages of a vortex.</summary>
[Unbuilt("the panel")]
public sealed partial class PanelUzu : Component
{
    public static PanelUzu? Create(SceneObject parent) => null;
    public void Initialize(SceneObject parent, SceneObject town, MapTextureManager? texManager, int uzuId, int areaId, int scheduleId) => Log.Unbuilt();
}
