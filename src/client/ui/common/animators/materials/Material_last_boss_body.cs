/*
 * Holds spiral, colour, edge and blink values that MaterialEffect writes into the object's
 * materials each frame. The clips move the fields, and the numbers reach the shader unchanged.
 */
namespace Veylorn;

public sealed class Material_last_boss_body : MaterialEffect
{
    [Property("_VtB")] public float VertexBroken;
    [Property("_SpAng")] public float SpiralAngle = 3;
    [Property("_SpDist")] public float SpiralBaseDistance = 5;
    /// <summary>
    /// Starts at 0, though the spiral's other values don't; Material_the_black_body starts its own
    /// at 2.
    /// </summary>
    [Property("_SpPow")] public float SpiralPower;
    [Property("_SpWSpeed")] public float SpiralWaveSpeed = 5;
    [Property("_SpWLength")] public float SpiralWaveLength = 4;
    [Property("_SpWArc")] public float SpiralWaveArc = 1;
    [Property("_MonoColor")] public float MonoColor;
    [Property("_BrColor")] public float BrightnessColor = 1;
    [Property("_UserColor")] public Color UserMultipleColor = Color.White;
    /// <summary>
    /// Set to black outright, unlike the added colours of other effects, which are left at the
    /// type's default.
    /// </summary>
    [Property("_UserAddColor")] public Color UserAddColor = Color.Black;
    [Property("_EdgeInt")] public float EdgeIntencity = 1;
    [Property("_EdgePow")] public float EdgePower = 1;
    [Property("_EdgeColor")] public Color EdgeColor = Color.Black;
    [Property("_BlkSpeed")] public float BlinkSpeed = 1;
    [Property("_BlkScale")] public float BlinkScale = 1;
    [Property("_BlkOffset")] public float BlinkOffset;
}
