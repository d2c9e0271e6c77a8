/*
 * Holds light, tone and outline values for MaterialEffect to write each frame.
 */
using System.Numerics;

namespace Veylorn;

public sealed class Material_OutlineUnlit_Irvessa : MaterialEffect
{
    /// <summary>
    /// Written with a fourth component of 0, as (1, 1, 1, 0), and not brought to length 1 here.
    /// </summary>
    [Property("_LtVector")] public Vector3 LightVector = new(1, 1, 1);
    [Property("_LtColor")] public Color LightColor = Color.White;
    [Property("_bgh")] public float Hightness = 1;
    [Property("_con")] public float Contrast = 1;
    [Property("_MainMulColor")] public Color MainMulColor = Color.White;
    [Property("_MainAddColor")] public Color MainAddColor;
    [Property("_OutlineColor")] public Color OutlineColor = Color.Black;
}
