namespace Veylorn;

public static class ModelSurfaces
{
    /// <summary>The object's own surfaces, the stiff one first.</summary>
    public static IEnumerable<MeshRenderer> OwnSurfaces(this SceneObject model) => Sort(model.Components.OfType<MeshRenderer>());

    /// <summary>Those of the object and all below it.</summary>
    public static IEnumerable<MeshRenderer> AllSurfaces(this SceneObject model) => Sort(model.GetAllBelow<MeshRenderer>());

    static IEnumerable<MeshRenderer> Sort(IEnumerable<MeshRenderer> surfaces) => surfaces.OrderBy(surface => surface is SkinRenderer);
}
