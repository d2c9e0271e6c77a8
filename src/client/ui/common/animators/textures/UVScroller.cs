using System.Numerics;

namespace Veylorn;

/// <summary>Moves a texture evenly over its surface. Switched off, it stands still.</summary>
public abstract class UVScroller : Component
{
    /// <summary>Which of the surface's materials.</summary>
    public int targetId;
    /// <summary>Pictures a second.</summary>
    public float scrollSpeedU, scrollSpeedV;
    public string targetName = "_MainTex";

    protected Material?[]? animatedMaterial;
    protected Vector2 offset;

    Material? _propertyCheckMaterial;
    string _propertyCheckName = "";
    bool _propertyCheckFlag;

    /// <summary>Where the texture lies now, in pictures.</summary>
    protected abstract Vector2 Place { get; }

    protected virtual void Advance() { }

    protected override void OnStart() => animatedMaterial = Get<Renderer>()?.Materials;

    protected override void OnStep()
    {
        if (animatedMaterial is null || targetId < 0 || targetId >= animatedMaterial.Length)
            return;
        var place = Place;
        offset = new(place.X % 1, place.Y % 1);
        var material = animatedMaterial[targetId];
        UVAnimation.CheckShaderProperty(material, targetName, ref _propertyCheckMaterial, ref _propertyCheckName, ref _propertyCheckFlag);
        if (_propertyCheckFlag)
            material!.SetOffset(targetName, offset);
        Advance();
    }
}
