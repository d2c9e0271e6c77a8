/*
 * Holds the values of a spiral wave and a colour for MaterialEffect to write.
 */
namespace Veylorn;

public sealed class Material_spiral_vtxc : MaterialEffect
{
    /// <summary>
    /// The six wave values are 0 until something sets them.
    /// </summary>
    [Property("_WvAng")] public float WaveAngle;
    [Property("_WvDist")] public float WaveBaseDistance;
    [Property("_WvPow")] public float WavePower;
    [Property("_WvSpeed")] public float WaveSpeed;
    [Property("_WvLength")] public float WaveLength;
    [Property("_WvArc")] public float WaveArc;
    [Property("_Color")] public Color Color = Color.White;
}
