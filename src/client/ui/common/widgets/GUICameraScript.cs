namespace Veylorn;

/// <summary>Leaves a scene with one camera for its interface, which sees the virtual screen's 640 units.</summary>
public sealed class GUICameraScript : Component
{
    const int InterfaceLayer = 9;

    protected override void OnStart()
    {
        var cameras = World.FindAll<Camera>().Where(static camera => camera.Object.Layer == InterfaceLayer).ToList();
        foreach (var surplus in cameras.Skip(1))
            surplus.Destroy();
        if (cameras.Count > 0)
            cameras[0].OrthographicSize = 320;
    }
}
