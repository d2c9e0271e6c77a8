namespace Veylorn;

/// <summary>Shows the resident who gets a present in a part of the present panel.</summary>
public sealed class HeadquartersCharaItemActionManager : Component
{
    [Ui] CameraFrame _uiViewport;

    public void SetUIViewportTopLeftBtmRight(SceneObject topLeft, SceneObject bottomRight) => (_uiViewport.TopLeft, _uiViewport.BottomRight) = (topLeft, bottomRight);

    protected override void OnCreate() => _uiViewport.Get<Camera>()!.Layers = Layers.Mask("Player", "Effect");
}
