using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Looks along its object's forward axis and draws the layers it is given.</summary>
public class Camera : Component
{
    internal static readonly List<Camera> All = [], Asked = [];

    /// <summary>What it need not draw again.</summary>
    internal StillPicture? Still;

    /// <summary>For scripts: whatever a camera need not draw again is drawn nevertheless, and an error told if it looks otherwise now.</summary>
    public static bool ChecksStills { get; set; }

    float _aspect;
    Matrix4x4? _view, _projection;

    /// <summary>Lower ones draw first.</summary>
    public float Depth { get; set; }

    /// <summary>One bit for each layer that it sees.</summary>
    public int Layers { get; set; } = ~(1 << Engine.Layers.SystemWindow);

    public CameraClear Clear { get; set; } = CameraClear.Color;
    public Color Background { get; set; } = Color.Black;

    public bool Orthographic { get; set; }
    /// <summary>Half the height of what an orthographic camera sees.</summary>
    public float OrthographicSize { get; set; } = 1;
    /// <summary>The vertical angle in degrees.</summary>
    public float FieldOfView { get; set; } = 60;
    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;

    /// <summary>Draws into this picture; null for the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>The part of the target that it fills: left, bottom, width, height from 0 to 1.</summary>
    public Vector4 Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>What is done with the picture once it is drawn: each one gets the last one's result as its main texture. A later camera's picture is not touched.</summary>
    public List<Material> Passes { get; private set; } = [];

    /// <summary>The size of the picture up to the last pass, as a share of its own. What will be blurred need not be drawn finely.</summary>
    public float PassScale { get; set; } = 1;

    /// <summary>Draws more pixels than it shows and mixes them in the end: thin lines stay even, also while they move.</summary>
    /// <param name="fineness">How many it draws for each one, along each side.</param>
    public void DrawFinely(float fineness = 1.25f)
    {
        Passes.Clear();
        PassScale = fineness;
        Passes.Add(new("Copy"));
    }

    /// <summary>Raised just before it draws, so that what it shows can be brought up to date.</summary>
    public event Action<Camera>? Drawing;

    /// <summary>The picture is a mirror's: fronts are seen where backs would be.</summary>
    public bool Mirrored { get; set; }

    /// <summary>For a picture that is too faint or too small to show outlines and fine shapes.</summary>
    public bool IsRough { get; set; }

    /// <summary>Only the shapes matter, as for a shadow: it draws what has an outline, all with this shader, and nothing else.</summary>
    public Shader? Silhouettes { get; set; }

    /// <summary>Width by height; follows the target until it is set.</summary>
    public float Aspect
    {
        get => _aspect > 0 ? _aspect : Size.X / Size.Y;
        set => _aspect = value;
    }

    /// <summary>What it draws on, in pixels.</summary>
    public Vector2 Size => new Vector2(Viewport.Z, Viewport.W) * Whole;

    Vector2 Whole => Target is null ? Screen.Size : new(Target.Width, Target.Height);
    Vector2 Corner => new Vector2(Viewport.X, Viewport.Y) * Whole;

    /// <summary>From the world to the camera, z forward. Follows the object until it is set.</summary>
    public Matrix4x4 View
    {
        get => _view ?? Matrix4x4.CreateLookToLeftHanded(Object.Position, Object.Forward, Object.Up);
        set => _view = value;
    }

    /// <summary>From the camera to the picture: x and y from -1 to 1, the depth from 0 to 1. Follows the values above until it is set.</summary>
    public Matrix4x4 Projection
    {
        get => _projection ?? (Orthographic
            ? Matrix4x4.CreateOrthographicLeftHanded(2 * OrthographicSize * Aspect, 2 * OrthographicSize, Near, Far)
            : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * MathF.PI / 180, Aspect, Near, Far));
        set => _projection = value;
    }

    public bool Sees(int layer) => (Layers >> layer & 1) != 0;

    /// <summary>Draws once with the next frame, although it is switched off.</summary>
    public void Render()
    {
        if (!IsLive && !IsDestroyed && !Asked.Contains(this))
            Asked.Add(this);
    }

    /// <summary>Pixels from the bottom left; z is the distance in front of the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var seen = Vector4.Transform(new Vector4(point, 1), View);
        var clip = Vector4.Transform(seen, Projection);
        var at = (new Vector2(clip.X, clip.Y) / clip.W + Vector2.One) / 2 * Size + Corner;
        return new(at, seen.Z);
    }

    /// <summary>The inverse of <see cref="WorldToScreen"/>.</summary>
    public Vector3 ScreenToWorld(Vector3 point)
    {
        var at = (new Vector2(point.X, point.Y) - Corner) / Size * 2 - Vector2.One;
        var half = Orthographic ? OrthographicSize : point.Z * MathF.Tan(FieldOfView * MathF.PI / 360);
        var node = Object;
        return node.Position + node.Right * (at.X * half * Aspect) + node.Up * (at.Y * half) + node.Forward * point.Z;
    }

    /// <summary>Through a point of the screen, beginning on the near plane.</summary>
    public Ray ScreenRay(Vector2 point)
    {
        var from = ScreenToWorld(new(point, Near));
        return new(from, Orthographic ? Object.Forward : ScreenToWorld(new(point, Near + 1)) - from);
    }

    protected internal override void OnEnable() => All.Add(this);

    protected internal override void OnDisable()
    {
        All.Remove(this);
        Still?.Release();
        Still = null;
    }

    internal void RaiseDrawing() => Drawing?.Invoke(this);

    internal override Component Copy()
    {
        var copy = (Camera)base.Copy();
        copy.Still = null;
        copy.Passes = [.. Passes.Select(static p => p.Copy())];
        return copy;
    }
}

public enum CameraClear { Color, Depth, Nothing }
