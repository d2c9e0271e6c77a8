/*
 * Holds the edge, main, sub, projection and outline values that MaterialEffect writes into the
 * object's materials each frame. A field that no clip moves is written as well, so its default
 * here replaces what the material had.
 */
using System.Numerics;

namespace Veylorn;

public sealed class Material_OutlineUnlit_Angel : MaterialEffect
{
    [Property("_EAFunc")] public float EdgeAlphaFunction;
    [Property("_EAPow")] public float EdgeAlphaPow = 2;
    [Property("_EABias")] public float EdgeAlphaBias;
    [Property("_EAInit")] public float EdgeAlphaInit;
    [Property("_EACont")] public float EdgeAlphaContrast = 1;
    [Property("_EdgeColor")] public Color EdgeColor = Color.White;
    [Property("_MainMulColor")] public Color MainMulColor = Color.White;
    [Property("_MainAddColor")] public Color MainAddColor;
    [Property("_SubMulColor")] public Color SubMulColor = Color.White;
    [Property("_SubAddColor")] public Color SubAddColor;
    /// <summary>
    /// Scale and offset share one texture name, and the placement tells Write which of the two to
    /// set. One and zero leave the texture where it is.
    /// </summary>
    [Property("_SubTex", Placement.Scale)] public Vector2 SubTexScale = Vector2.One;
    [Property("_SubTex", Placement.Offset)] public Vector2 SubTexOffset;
    [Property("_ProjMulColor")] public Color ProjMulColor = Color.White;
    [Property("_ProjAddColor")] public Color ProjAddColor;
    [Property("_ProjTex", Placement.Scale)] public Vector2 ProjTexScale = Vector2.One;
    [Property("_ProjTex", Placement.Offset)] public Vector2 ProjTexOffset;
    [Property("_OutlineColor")] public Color OutlineColor = Color.Black;
}
