using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Lets the camera on its object fill the part of the screen between two nodes of the interface.</summary>
public class CameraFrame : Component
{
    public SceneObject? TopLeft { get; set; }
    public SceneObject? BottomRight { get; set; }

    protected internal override void OnLate()
    {
        if (!TopLeft || !BottomRight || Get<Camera>() is not { } camera || TopLeft.GetAbove<UiRoot>() is not { } root)
            return;
        var (a, b) = (ShareOf(TopLeft, root), ShareOf(BottomRight, root));
        // A window that is still scaled to nothing would leave the camera without a shape.
        if (b.X > a.X && a.Y > b.Y)
            camera.Viewport = new(a.X, b.Y, b.X - a.X, a.Y - b.Y);
    }

    static Vector2 ShareOf(SceneObject corner, UiRoot root) => root.Object.ToLocal(corner.Position).AsVector2() / root.Size + new Vector2(0.5f);
}
