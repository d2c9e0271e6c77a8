/*
 * Holds spiral, light, colour and edge values that MaterialEffect writes into the object's
 * materials each frame. Its spiral is set from the start, with a power of 2.
 */
using System.Numerics;

namespace Veylorn;

public sealed class Material_the_black_body : MaterialEffect
{
    [Property("_SpAng")] public float SpiralAngle = 3;
    [Property("_SpDist")] public float SpiralBaseDistance = 3;
    /// <summary>
    /// Names are handed on as written, capitals included, so this one differs from the _SpPow of
    /// Material_last_boss_body.
    /// </summary>
    [Property("_Sppow")] public float SpiralPower = 2;
    [Property("_SpWSpeed")] public float SpiralWaveSpeed = 5;
    [Property("_SpWLength")] public float SpiralWaveLength = 8;
    [Property("_SpWArc")] public float SpiralWaveArc = 1;
    /// <summary>
    /// Points to the other side in X than the light of the other effects, and goes out as (-1, 1,
    /// 1, 0).
    /// </summary>
    [Property("_LtVector")] public Vector3 LightVector = new(-1, 1, 1);
    [Property("_LtColor")] public Color LightColor = Color.White;
    [Property("_SdColor")] public Color ShadowColor = new(0.5f, 0.5f, 0.5f);
    [Property("_MonoColor")] public float MonoColor;
    [Property("_BrColor")] public float BrightnessColor = 1;
    [Property("_UserColor")] public Color UserMultipleColor = Color.White;
    [Property("_UserAddColor")] public Color UserAddColor = Color.Black;
    [Property("_EdgeInt")] public float EdgeIntencity = 1;
    [Property("_EdgeColor")] public Color EdgeColor = Color.Black;
}
