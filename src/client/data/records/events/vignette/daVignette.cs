/*
 * Holds the vignette master data; each read replaces both tables together and carries nothing
 * over, and ClearMaster sets masterData back to null.
 */
namespace Veylorn;

/// <summary>The scenes of the home screen.</summary>
public sealed class daVignette
{
    public MasterVignetteData? masterData { get; private set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic) => masterData = new()
    {
        vignette = Json.ReadRows<VignetteData>(dic, "vignette"),
        vignette_motion = Json.ReadRows<VignetteMotionData>(dic, "vignette_motion"),
    };

    public void ClearMaster() => masterData = null;
}
