/*
 * Holds reflection, light, fresnel and outline values that MaterialEffect writes into the object's
 * materials each frame. The fields must stay public, since the writer is compiled from the public
 * ones and would pass over others without a word.
 */
using System.Numerics;

namespace Veylorn;

public sealed class Material_OutlineUnlit_Ref : MaterialEffect
{
    [Property("_TexUMove")] public float RefTexUMove;
    [Property("_TexUOffs")] public float RefTexUOffset;
    [Property("_LtVector")] public Vector3 LightVector = new(1, 1, 1);
    [Property("_LtColor")] public Color LightColor = Color.White;
    [Property("_SdColor")] public Color ShadowColor = Color.Black;
    /// <summary>
    /// The name in the attribute is what reaches the shader, so the field's spelling matters only
    /// to whatever sets the field.
    /// </summary>
    [Property("_RefInt")] public float ReflectionIntencity = 1;
    [Property("_RefColor")] public Color ReflectionColor = Color.White;
    [Property("_FresnelInt")] public float FresnelIntencity = 1;
    [Property("_FresnelPow")] public float FresnelPower = 4;
    [Property("_FresnelColor")] public Color FresnelColor = Color.White;
    [Property("_MainMulColor")] public Color MainMulColor = Color.White;
    [Property("_MainAddColor")] public Color MainAddColor;
    [Property("_OutlineColor")] public Color OutlineColor = Color.Black;
}
