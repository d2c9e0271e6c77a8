using System.Numerics;

namespace Veylorn;

/// <summary>
/// Photographs the residents against the light, from under the floor, and hands the picture to the floors, which darken where it is opaque.
/// The furniture has a picture of its own, which is taken only when something may have moved.
/// </summary>
public sealed class ShadowManager : Qor.SceneSingleton<ShadowManager>
{
    /// <summary>Pictures of this size are drawn twice as fine.</summary>
    const int MapSize = 256;

    static readonly Matrix4x4 _mtxScreenToTexcoord = Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(new(0.5f));

    /// <summary>The higher a thing is above the floor, the fainter its shadow.</summary>
    static readonly Shader _replacementShader = new("Shadow", "return vec4(clamp(1.1 - world.y * 0.42, 0.0, 1.0));") { Blend = Blend.Opaque };

    static readonly Shader _softShader = new("SoftShadow", """
        ivec2 at = ivec2(gl_FragCoord.xy), most = textureSize(_MainTex, 0) - 1;
        ivec2 low = max(at - 1, 0), high = min(at + 1, most);
        return vec4(texelFetch(_MainTex, low, 0).a + texelFetch(_MainTex, high, 0).a
            + texelFetch(_MainTex, ivec2(low.x, high.y), 0).a + texelFetch(_MainTex, ivec2(high.x, low.y), 0).a) * 0.25;
        """) { Solid = false, TwoSided = true, Blend = Blend.None };

    [Ui(Optional = true)] SceneObject? _shadowLight;

    readonly List<Material> _receiverMaterials = [];
    readonly RenderTexture _shadowMap = new(MapSize, MapSize, "ShadowMap"), _stillShadowMap = new(MapSize, MapSize, "StillShadowMap");
    float _cameraAltitude = 50, _shadowAlpha = 0.25f, _projectionSize = 10;
    Vector3 _projectionCenter;
    Camera _shadowCamera, _stillCamera;
    bool _dirty = true, _wasFurnishing;

    public Vector3 GetLightDirection() => _shadowLight?.Forward ?? -Vector3.UnitY;

    public void AddReceiver(SceneObject? receiver)
    {
        foreach (var renderer in (receiver ?? Object).GetAllBelow<Renderer>())
            _receiverMaterials.AddRange(renderer.Materials.OfType<Material>().Where(static material => material.Has("_ShadowAlpha")));
        _dirty = true;
    }

    public void ClearReceiverMaterial() => _receiverMaterials.Clear();

    protected override void OnStart()
    {
        Shader.Add(_softShader);
        (_shadowCamera, _stillCamera) = (CreateCamera("Player", _shadowMap), CreateCamera("Effect", _stillShadowMap));
        _stillCamera.Enabled = false;
    }

    protected override void OnLate()
    {
        // Pieces move only while the scripts stand still.
        var isFurnishing = InteriorGimmickManager.Instance is { IsGimmickMode: false };
        if (_dirty || isFurnishing || _wasFurnishing)
            _stillCamera.Render();
        _wasFurnishing = isFurnishing;
        if (!_dirty)
            return;
        _dirty = false;
        UpdateCamera(_shadowCamera);
        UpdateCamera(_stillCamera);
        ApplyToMaterials(_shadowCamera.View * _shadowCamera.Projection);
    }

    protected override void OnSingletonDestroy()
    {
        ClearReceiverMaterial();
        _shadowMap.Release();
        _stillShadowMap.Release();
    }

    Camera CreateCamera(string layer, RenderTexture map)
    {
        var camera = new SceneObject("ShadowCamera", Object).Add<Camera>();
        (camera.Background, camera.Layers, camera.Depth, camera.Target) = (Color.Clear, Layers.Mask(layer), -100, map);
        (camera.Orthographic, camera.Near, camera.Far, camera.Silhouettes) = (true, 0, 2 * _cameraAltitude, _replacementShader);

        // The picture in between is as fine as the map itself.
        camera.PassScale = 2;
        camera.Passes.Add(new(_softShader.Name));
        return camera;
    }

    void UpdateCamera(Camera camera)
    {
        var light = GetLightDirection();
        camera.OrthographicSize = _projectionSize;
        camera.Object.Position = light * _cameraAltitude + _projectionCenter;
        camera.View = Matrix4x4.CreateLookToLeftHanded(camera.Object.Position, -light, Vector3.UnitZ);
    }

    /// <summary>A floor needs only the two rows of the matrix that lead from the world to the pictures.</summary>
    void ApplyToMaterials(Matrix4x4 toClip)
    {
        var m = toClip * _mtxScreenToTexcoord;
        foreach (var material in _receiverMaterials)
        {
            material.Set("_ShadowMap", _shadowMap);
            material.Set("_StillShadowMap", _stillShadowMap);
            material.Set("_ShadowAlpha", _shadowAlpha);
            material.Set("_ShadowU", new Vector4(m.M11, m.M21, m.M31, m.M41));
            material.Set("_ShadowV", new Vector4(m.M12, m.M22, m.M32, m.M42));
        }
    }
}
