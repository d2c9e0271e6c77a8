/*
 * Holds an outline colour and two numbers, both 0 at first, for MaterialEffect to write.
 */
namespace Veylorn;

public sealed class Material_OutlineUnlit_Rafflesia : MaterialEffect
{
    [Property("_OutlineColor")] public Color OutlineColor = Color.Black;
    [Property("_Ofs")] public float Offset;
    [Property("_Rgt")] public float RootHeight;
}
