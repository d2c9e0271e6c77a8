/*
 * Holds a vertex value, 0 at first, and a colour for MaterialEffect to write.
 */
namespace Veylorn;

public sealed class Material_vtxcol_to_position : MaterialEffect
{
    [Property("_VtxMove")] public float VtxColorToPosition;
    [Property("_Color")] public Color Color = Color.White;
}
