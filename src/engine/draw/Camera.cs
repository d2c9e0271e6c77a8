using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Looks along its object's forward axis and draws the layers it is given.</summary>
public class Camera : Component
{
    float _aspect;

    /// <summary>Lower ones draw first.</summary>
    public float Depth { get; set; }

    /// <summary>One bit for each layer that it sees.</summary>
    public int Layers { get; set; } = ~0;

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
    public Texture? Target { get; set; }

    /// <summary>The part of the target that it fills: left, bottom, width, height from 0 to 1.</summary>
    public Vector4 Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Width by height; follows the target until it is set.</summary>
    public float Aspect
    {
        get => _aspect > 0 ? _aspect : Size.X / Size.Y;
        set => _aspect = value;
    }

    public bool Sees(int layer) => (Layers >> layer & 1) != 0;

    Vector2 Size => new Vector2(Viewport.Z, Viewport.W) * (Target is null ? Screen.Size : new(Target.Width, Target.Height));
    Vector2 Corner => new Vector2(Viewport.X, Viewport.Y) * (Target is null ? Screen.Size : new(Target.Width, Target.Height));

    public Matrix4x4 View => Matrix4x4.CreateLookToLeftHanded(Object.Position, Object.Forward, Object.Up);

    public Matrix4x4 Projection => Orthographic
        ? Matrix4x4.CreateOrthographicLeftHanded(2 * OrthographicSize * Aspect, 2 * OrthographicSize, Near, Far)
        : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * MathF.PI / 180, Aspect, Near, Far);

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
}

public enum CameraClear { Color, Depth, Nothing }
