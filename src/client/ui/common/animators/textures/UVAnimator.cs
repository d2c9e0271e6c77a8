namespace Veylorn;

/// <summary>Places a texture as the model's clips say.</summary>
public class UVAnimator : Component
{
    public int targetId;
    public string targetName = "_MainTex";
    public float offsetU, offsetV, scaleU = 1, scaleV = 1;

    Material? _material;

    /// <summary>To be called when the surface has got other materials.</summary>
    public void ResetMaterial() => _material = GetMaterial(targetId);

    /// <summary>One of the surface's materials; null, and a line in the log, when there is none of that number.</summary>
    public Material? GetMaterial(int index)
    {
        var materials = Get<Renderer>()?.Materials;
        if (materials is null)
            DebugUtils.LogError("Renderer not found.");
        else if (materials.Length == 0)
            DebugUtils.LogError("Material not found.");
        else if (index < 0 || index >= materials.Length)
            DebugUtils.LogError($"Material index {index} is out of range.");
        else
            return materials[index];
        return null;
    }

    protected override void OnStart()
    {
        ResetMaterial();
        OnFrame();
    }

    protected override void OnFrame() => _material?.SetPlacement(targetName, new(scaleU, scaleV), new(offsetU, offsetV));
}
