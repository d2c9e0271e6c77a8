/*
 * Holds the wave, edge, sub and outline values that MaterialEffect writes into the object's
 * materials each frame. Most defaults are not neutral: an object whose clips move nothing still
 * gets waves of 0.02 and 0.04 and an orange outline.
 */
namespace Veylorn;

public sealed class Material_OutlineUnlit_Cuniali : MaterialEffect
{
    [Property("_WaveXAmp")] public float WaveXAmp = 0.02f;
    [Property("_WaveXLen")] public float WaveXLength = 5;
    [Property("_WaveXHgt")] public float WaveXHeight = 10;
    [Property("_WaveYAmp")] public float WaveYAmp = 0.04f;
    [Property("_WaveYLen")] public float WaveYLength = 5;
    [Property("_WaveYHgt")] public float WaveYHeight = 10;
    [Property("_WaveEdge")] public float WaveEdgePow = 1;
    [Property("_EAFunc")] public float EdgeAlphaFunction;
    [Property("_EAPow")] public float EdgeAlphaPow = 2;
    [Property("_EABias")] public float EdgeAlphaBias = 0.02f;
    [Property("_EACont")] public float EdgeAlphaContrast = 2;
    [Property("_EdgeColor")] public Color EdgeColor = Color.White;
    [Property("_BaseColor")] public Color BaseColor = new(0.9f, 0.9f, 0.9f);
    /// <summary>
    /// Both go out as they are. No position is summed up from them here, so a steady value is
    /// written unchanged in each frame.
    /// </summary>
    [Property("_SubUAnim")] public float SubUAnim = -0.1f;
    [Property("_SubVAnim")] public float SubVAnim = -0.1f;
    [Property("_SubColor")] public Color SubColor = new(0.48f, 0.18f, 0.04f);
    [Property("_OutlineColor")] public Color OutlineColor = new(1, 0.78f, 0.47f);
}
