namespace Veylorn;

/// <summary>The scenes of the home screen.</summary>
public sealed class daVignette
{
    public MasterVignetteData? masterData;

    public void ClearMaster() => masterData = null;
}
