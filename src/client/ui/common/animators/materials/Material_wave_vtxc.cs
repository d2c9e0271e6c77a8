/*
 * Holds the waves along two axes and a colour for MaterialEffect to write each frame.
 */
namespace Veylorn;

public sealed class Material_wave_vtxc : MaterialEffect
{
    /// <summary>
    /// The wave numbers are written even while they are 0, over whatever the material had.
    /// </summary>
    [Property("_WvLenX")] public float XWaveLength;
    [Property("_WvAmpX")] public float XWaveAmplitude;
    [Property("_WvSpdX")] public float XWaveSpeed;
    [Property("_WvLenY")] public float YWaveLength;
    [Property("_WvAmpY")] public float YWaveAmplitude;
    [Property("_WvSpdY")] public float YWaveSpeed;
    [Property("_WvTap")] public float WaveTaper;
    [Property("_WvStep")] public float WaveStep;
    [Property("_WvOffs")] public float WaveOffset;
    [Property("_Color")] public Color Color = Color.White;
}
