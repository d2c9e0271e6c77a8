/*
 * Holds texture movement, light, reflection and edge values for MaterialEffect to write each
 * frame.
 */
using System.Numerics;

namespace Veylorn;

public sealed class Material_ref_spheremap_move : MaterialEffect
{
    [Property("_TexUMove")] public float RefTexUMove;
    [Property("_TexUOffs")] public float RefTexUOffset;
    /// <summary>
    /// Goes out as a four-part vector with 0 at the end, the form in which Write hands on each
    /// Vector3.
    /// </summary>
    [Property("_LtVector")] public Vector3 LightVector = new(1, 1, 1);
    [Property("_LtColor")] public Color LightColor = Color.White;
    [Property("_SdColor")] public Color ShadowColor = Color.Black;
    [Property("_RefInt")] public float ReflectionIntencity = 1;
    [Property("_RefColor")] public Color ReflectionColor = Color.White;
    [Property("_EdgeInt")] public float EdgeIntencity = 1;
}
