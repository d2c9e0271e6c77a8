namespace Veylorn;

/// <summary>Shows the resident who gets a present in a part of the present panel.</summary>
public sealed class HeadquartersCharaItemActionManager : Component
{
    [Ui] CameraFrame _uiViewport;
    [Ui] HeadquartersCharaItemAction _chara;

    public void SetUIViewportTopLeftBtmRight(SceneObject topLeft, SceneObject bottomRight) => (_uiViewport.TopLeft, _uiViewport.BottomRight) = (topLeft, bottomRight);

    public void DestroyChara()
    {
        _chara.DestroyCharaModel();
        _chara.Object.Active = false;
    }

    protected override void OnDestroy() => DestroyChara();
    protected override void OnCreate()
    {
        var camera = _uiViewport.Get<Camera>()!;
        camera.Layers = Layers.Mask("Player", "Effect");
        // Nowhere else is a figure so large, and it is the only one.
        camera.DrawFinely(2);
    }
}
