/*
 * Holds colour correction and texture blending values for MaterialEffect to write each frame.
 */
namespace Veylorn;

public sealed class Material_bgModifyColor : MaterialEffect
{
    [Property("_hue")] public float Hue;
    [Property("_sat")] public float Saturation = 1;
    /// <summary>
    /// This and the contrast start at 0, while their namesakes in Material_bgModifyColor3 start at
    /// 1.
    /// </summary>
    [Property("_bgh")] public float Hightness;
    [Property("_con")] public float Contrast;
    [Property("_mcol")] public Color ModColor = Color.White;
    [Property("_acol")] public Color AddColor;
    [Property("_texlerp")] public float LerpSubTexture;
    [Property("_texmod")] public float ModSubTexture = 1;
    [Property("_texadd")] public float AddSubTexture;
}
