/*
 * Holds colours, texture movement and a vertex value for MaterialEffect to write.
 */
namespace Veylorn;

public sealed class Material_ref_vtxcol_to_pos : MaterialEffect
{
    /// <summary>
    /// MaterialAnimator writes _Color, too; on one object the later write stands.
    /// </summary>
    [Property("_Color")] public Color MultipleColor = Color.White;
    [Property("_AddColor")] public Color AddColor;
    [Property("_TexUMove")] public float RefTexUMove;
    [Property("_TexUOffs")] public float RefTexUOffset;
    [Property("_VtxMove")] public float VtxColorToPosition;
}
