using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>A whole scene, with its own cameras, in place of the gallery for as long as this object lives.</summary>
sealed class GalleryScene : Component
{
    Camera? _galleryCamera;
    SceneObject? _scene, _gallery;
    int _layer;

    public void Open(string name)
    {
        var gallery = Object.GetAbove<WkitRootCustom>()!.Object;
        (_gallery, _layer) = (gallery, gallery.Layer);
        gallery.SetLayer(Layers.Of("Gallery"));
        // It stands beside the gallery, and would draw what lies at the field's corner once more, and huge.
        (_galleryCamera = gallery.Parent?.Child("UI_Camera")?.Get<Camera>())?.Object.Active = false;
        (_scene = Scenes.Builder(name))?.SetParent(null);
        foreach (var camera in World.FindAll<Camera>())
            camera.Layers &= ~Layers.Mask("Gallery");
    }

    protected override void OnDestroy()
    {
        _scene?.DestroyNow();
        if (_gallery)
            _gallery.SetLayer(_layer);
        if (_galleryCamera)
            _galleryCamera.Object.Active = true;
    }
}
