/*
 * Holds the waves along three axes and a colour that MaterialEffect writes into the object's
 * materials each frame.
 */
namespace Veylorn;

public sealed class Material_flag_vtxc_op : MaterialEffect
{
    /// <summary>
    /// All the wave numbers start at 1 here. Material_wave_vtxc uses many of the same property
    /// names but starts them at 0, so the defaults can't be shared.
    /// </summary>
    [Property("_WvLenX")] public float XWaveLength = 1;
    [Property("_WvAmpX")] public float XWaveAmplitude = 1;
    [Property("_WvSpdX")] public float XWaveSpeed = 1;
    [Property("_WvLenY")] public float YWaveLength = 1;
    [Property("_WvAmpY")] public float YWaveAmplitude = 1;
    [Property("_WvSpdY")] public float YWaveSpeed = 1;
    [Property("_WvLenZ")] public float ZWaveLength = 1;
    [Property("_WvAmpZ")] public float ZWaveAmplitude = 1;
    [Property("_WvSpdZ")] public float ZWaveSpeed = 1;
    [Property("_WvTap")] public float WaveTaper = 1;
    [Property("_WvStep")] public float WaveStep = 1;
    [Property("_WvOffs")] public float WaveOffset = 1;
    [Property("_WvColScl")] public float WaveColorScale = 1;
    [Property("_Color")] public Color Color = Color.White;
}
