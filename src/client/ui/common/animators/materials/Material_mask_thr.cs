/*
 * Holds two colours and a threshold, 0 at first, for MaterialEffect to write.
 */
namespace Veylorn;

public sealed class Material_mask_thr : MaterialEffect
{
    [Property("_Color")] public Color MainColor = Color.White;
    [Property("_SubColor")] public Color SubColor = Color.White;
    [Property("_Thres")] public float Threshold;
}
