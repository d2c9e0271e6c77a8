using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>A whole scene, with its own cameras, in front of the gallery for as long as this object lives.</summary>
sealed class GalleryScene : Component
{
    readonly List<Camera> _hidden = [];
    SceneObject? _scene;

    public void Open(string name)
    {
        _hidden.AddRange(World.FindAll<Camera>().Where(static camera => camera.Enabled));
        _hidden.ForEach(static camera => camera.Enabled = false);
        _scene = Scenes.Builder(name);
        _scene?.SetParent(null);
    }

    protected override void OnDestroy()
    {
        _scene?.Destroy();
        _hidden.ForEach(static camera => camera.Enabled = true);
    }
}
