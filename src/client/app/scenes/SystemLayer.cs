namespace Veylorn;

/// <summary>
/// The interface above all scenes: the cover of scene changes and the system's windows. Its camera works when all
/// others are blocked, and it stays when scenes go.
/// </summary>
static class SystemLayer
{
    static SceneObject? _root;

    static SceneObject Root
    {
        get
        {
            if (_root)
                return _root;
            _root = new("SystemLayer") { Layer = Layers.SystemWindow, Survives = true };
            _root.Add<UiRoot>();
            var camera = new SceneObject("SystemCamera", _root).Add<UiCamera>().Camera;
            (camera.Orthographic, camera.Clear, camera.Near, camera.Far) = (true, CameraClear.Depth, -100, 100);
            (camera.Depth, camera.Layers) = (100, 1 << Layers.SystemWindow);
            return _root;
        }
    }

    public static T? Create<T>(string template) where T : Component => Resources.Instantiate<T>(template, Root);
}
