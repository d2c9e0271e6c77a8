namespace Veylorn;

/// <summary>Turns what its camera draws into dots, each row half a dot aside from the last.</summary>
public sealed class MosaicCameraSetting : Component
{
    const string ShaderName = "Veylorn/HalfDotMosaic";

    Material? _MosaicMaterial;

    static MosaicCameraSetting() => Shader.Add(new(ShaderName, """
        vec2 cell = max(vec2(_DotX.x, _DotY.x), 1.0) * fwidth(uv);
        vec2 aside = vec2(mod(floor(uv.y / cell.y), 2.0) * 0.5, 0.0);
        vec4 color = picture((floor(uv / cell + aside) - aside + 0.5) * cell);
        return vec4(color.rgb * _ColorValue.x, color.a);
        """)
    {
        Declare = "uniform vec4 _DotX; uniform vec4 _DotY; uniform vec4 _ColorValue;", Solid = false, TwoSided = true, Blend = Blend.None,
    });

    /// <summary>Until it is called, the picture stays as it is. A dot's sides are pixels.</summary>
    /// <param name="colorValue">The brightness; 1 keeps it.</param>
    public void changeMosaicParam(float dotX, float dotY, float colorValue)
    {
        if (_MosaicMaterial is null)
            Get<Camera>()!.Passes.Add(_MosaicMaterial = new(ShaderName));
        _MosaicMaterial.Set("_DotX", dotX);
        _MosaicMaterial.Set("_DotY", dotY);
        _MosaicMaterial.Set("_ColorValue", colorValue);
    }
}
