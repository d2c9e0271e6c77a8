namespace Veylorn;

/// <summary>The nodes of a model that its clips hide and show.</summary>
[Unbuilt("hiding and showing")]
public sealed class CharaModelEffectCtrl
{
    /// <summary>The model's top.</summary>
    public SceneObject? parentNode;
}
