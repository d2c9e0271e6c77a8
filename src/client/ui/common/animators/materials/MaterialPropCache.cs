namespace Veylorn;

/// <summary>The textures that several screens set on materials. The engine finds properties by name.</summary>
public static class MaterialPropCache
{
    public const string
        ID_ShadowMap = "_ShadowMap",
        ID_ShadowAlpha = "_ShadowAlpha",
        ID_ShadowMatrix = "_ShadowMatrix",
        ID_ReflectionTex = "_ReflectionTex",
        ID_MainTex = "_MainTex",
        ID_DetailTex = "_DetailTex";
}
