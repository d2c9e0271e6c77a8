using System.Numerics;

namespace Veylorn;

/// <summary>Makes a flat surface mirror the room: a camera of its own sees it as the room's camera would from behind the surface.</summary>
public sealed class PlaneReflection : Component
{
    const string s_refCameraName = "RefCam";

    /// <summary>The room has none, and the mirror looks up to where it would be: as dim as the walls, or its edge would lie on the floor.</summary>
    static readonly Color Ceiling = new(0.66f, 0.62f, 0.68f);

    Vector3 _normal = Vector3.UnitY, _offset;
    Vector2 _texSize = new(512, 512);

    Camera? _inCamera, _outCamera, _refInCamera, _refOutCamera;
    RenderTexture? _refTexture;
    Material? _matRefPalne;

    protected override void OnStart()
    {
        // A preview shows it far from the room, where there is nothing to mirror.
        if (Object.GetAbove<HeadquartersBaseData>() is null || HeadquartersManager.Instance?.GetCameraCtrl() is not { } cameras)
            return;
        _refTexture = new((int)_texSize.X, (int)_texSize.Y, s_refCameraName);
        (_inCamera, _outCamera) = (cameras.GetInCamera(), cameras.GetOutCamera());
        (_refInCamera, _refOutCamera) = (CreateRefCamera(_inCamera), CreateRefCamera(_outCamera));
        _matRefPalne = Get<Renderer>()?.Material;
        _matRefPalne?.Set("_ReflectionTex", _refTexture);
    }

    protected override void OnLate()
    {
        if (_inCamera is not { IsLive: true })
            return;
        _refOutCamera?.Render();
        _refInCamera?.Render();
    }

    protected override void OnDestroy()
    {
        _refTexture?.Release();
        _refInCamera?.Object.Destroy();
        _refOutCamera?.Object.Destroy();
    }

    Camera? CreateRefCamera(Camera? source)
    {
        if (source is null)
            return null;
        var camera = new SceneObject(s_refCameraName) { Active = false }.Add<Camera>();
        (camera.Layers, camera.Clear) = source == _outCamera ? (source.Layers, CameraClear.Color) : (source.Layers & ~_outCamera!.Layers, CameraClear.Depth);
        (camera.Background, camera.Near, camera.Far) = (Ceiling, source.Near, source.Far);
        (camera.Depth, camera.Target, camera.Mirrored, camera.IsRough) = (source.Depth - 10, _refTexture, true, true);

        // Only now has the room's camera come to rest for this frame.
        camera.Drawing += SetRefCameraParam;
        return camera;
    }

    void SetRefCameraParam(Camera reflection)
    {
        var normal = Vector3.TransformNormal(_normal, Object.ToWorld);
        normal = normal.Length() > 1e-5f ? Vector3.Normalize(normal) : Vector3.Zero;
        var plane = new Plane(normal, -Vector3.Dot(normal, Object.Position + _offset));
        if (normal == Vector3.Zero || !_inCamera)
            return;
        reflection.View = Matrix4x4.CreateReflection(plane) * _inCamera.View;
        reflection.Projection = Oblique(_inCamera.Projection, Plane.Transform(plane, reflection.View));

        // A point of the surface finds its mirror image where the room's camera sees it.
        var m = _inCamera.View * _inCamera.Projection;
        _matRefPalne?.Set("_ScreenX", new Vector4(m.M11, m.M21, m.M31, m.M41));
        _matRefPalne?.Set("_ScreenY", new Vector4(m.M12, m.M22, m.M32, m.M42));
        _matRefPalne?.Set("_ScreenW", new Vector4(m.M14, m.M24, m.M34, m.M44));
    }

    /// <summary>The projection with the mirror as its near plane, so that nothing behind the mirror is seen in it.</summary>
    static Matrix4x4 Oblique(Matrix4x4 projection, Plane mirror)
    {
        var clip = new Vector4(mirror.Normal, mirror.D);
        Matrix4x4.Invert(projection, out var back);
        clip /= Vector4.Dot(clip, Vector4.Transform(new Vector4(MathF.Sign(clip.X), MathF.Sign(clip.Y), 1, 1), back));
        return projection with { M13 = clip.X, M23 = clip.Y, M33 = clip.Z, M43 = clip.W };
    }
}
