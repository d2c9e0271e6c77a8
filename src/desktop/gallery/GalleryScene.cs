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
        (_galleryCamera = gallery.GetBelow<Camera>())?.Object.Active = false;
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
