using System.Numerics;

namespace Veylorn;

/// <summary>Follows the game's clock: all waters that carry it flow alike.</summary>
public sealed class UVAnimation : UVScroller
{
    public UVAnimation() => (scrollSpeedU, scrollSpeedV) = (-0.2f, 0.03f);

    protected override Vector2 Place => new((float)(Time.Now * scrollSpeedU % 1), (float)(Time.Now * scrollSpeedV % 1));

    /// <summary>Whether the material has the property. The answer is kept until both the material and the name are others.</summary>
    public static void CheckShaderProperty(Material? material, string name, ref Material? lastMaterial, ref string lastName, ref bool has)
    {
        if (material is null || name.Length == 0)
            (lastMaterial, lastName, has) = (null, "", false);
        else if (material != lastMaterial && (name != lastName || lastName.Length == 0))
            (lastMaterial, lastName, has) = (material, name, material.Has(name));
    }
}
