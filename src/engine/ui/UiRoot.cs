using System.Numerics;

namespace Veylorn.Engine;

/// <summary>
/// The top of an interface. It scales UI units so that the screen is <see cref="ManualHeight"/> of them high, and two
/// units of the world, which is what a UI camera sees.
/// </summary>
public class UiRoot : Component
{
    static readonly List<UiRoot> Roots = [];

    /// <summary>What the lowest screen shows. A small window shows as much, only smaller.</summary>
    const int LeastHeight = 639;
    int _height = 640;

    /// <summary>The height of the virtual screen.</summary>
    public int ManualHeight
    {
        get => _height;
        set { _height = Math.Max(value, LeastHeight); Scale(); }
    }

    /// <summary>The virtual screen in UI units.</summary>
    public Vector2 Size => new(_height * Screen.Aspect, _height);

    /// <summary>UI units for each pixel of the screen.</summary>
    public float PixelSize => (float)_height / Screen.Height;

    /// <summary>The root that came into the scene last. One that outlives scenes counts only when there is no other.</summary>
    public static UiRoot? Current => Roots.FindLast(static r => !r.Object.Survives) ?? (Roots.Count == 0 ? null : Roots[^1]);

    /// <summary>Makes a root with its camera at the top of the scene.</summary>
    public static SceneObject Create()
    {
        var root = new SceneObject("UI_Root");
        root.Add<UiRoot>();
        var eye = new SceneObject("UI_Camera").Add<UiCamera>();
        var camera = eye.Camera;
        (camera.Orthographic, camera.Clear, camera.Near, camera.Far) = (true, CameraClear.Depth, -100, 100);
        return root;
    }

    protected internal override void OnCreate()
    {
        Object.GetOrAdd<Panel>();
        Scale();
    }

    protected internal override void OnEnable() => Roots.Add(this);
    protected internal override void OnDisable() => Roots.RemoveAll(r => ReferenceEquals(r, this));

    void Scale() => Object.LocalScale = new(2f / _height);
}
