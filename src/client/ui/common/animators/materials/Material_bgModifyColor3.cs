/*
 * Holds four sets of colour correction values that MaterialEffect writes into the object's
 * materials each frame. The first set has 6 values and no texture blending, the other three have 9
 * each, which makes 33 writes for each material.
 */
namespace Veylorn;

public sealed class Material_bgModifyColor3 : MaterialEffect
{
    [Property("_hue")] public float Hue;
    [Property("_sat")] public float Saturation = 1;
    [Property("_bgh")] public float Hightness = 1;
    [Property("_con")] public float Contrast = 1;
    [Property("_mcol")] public Color ModColor = Color.White;
    [Property("_acol")] public Color AddColor;
    /// <summary>
    /// From here on each set repeats the same nine names with its number at the end. The name alone
    /// links a field to its property, so a wrong digit would write into another set, while the
    /// order of the fields doesn't matter.
    /// </summary>
    [Property("_hue2")] public float Hue2;
    [Property("_sat2")] public float Saturation2 = 1;
    [Property("_bgh2")] public float Hightness2 = 1;
    [Property("_con2")] public float Contrast2 = 1;
    /// <summary>
    /// Blending starts at 0 for the lerp, 1 for the factor and 0 for the addend, and the later sets
    /// do the same.
    /// </summary>
    [Property("_texlerp2")] public float LerpTex2;
    [Property("_texmod2")] public float ModTex2 = 1;
    [Property("_texadd2")] public float AddTex2;
    [Property("_mcol2")] public Color ModColor2 = Color.White;
    [Property("_acol2")] public Color AddColor2;
    [Property("_hue3")] public float Hue3;
    [Property("_sat3")] public float Saturation3 = 1;
    [Property("_bgh3")] public float Hightness3 = 1;
    [Property("_con3")] public float Contrast3 = 1;
    [Property("_texlerp3")] public float LerpTex3;
    [Property("_texmod3")] public float ModTex3 = 1;
    [Property("_texadd3")] public float AddTex3;
    [Property("_mcol3")] public Color ModColor3 = Color.White;
    [Property("_acol3")] public Color AddColor3;
    [Property("_hue4")] public float Hue4;
    [Property("_sat4")] public float Saturation4 = 1;
    [Property("_bgh4")] public float Hightness4 = 1;
    [Property("_con4")] public float Contrast4 = 1;
    [Property("_texlerp4")] public float LerpTex4;
    [Property("_texmod4")] public float ModTex4 = 1;
    [Property("_texadd4")] public float AddTex4;
    [Property("_mcol4")] public Color ModColor4 = Color.White;
    [Property("_acol4")] public Color AddColor4;
}
