namespace Veylorn;

public sealed class MaterialAddColorRootAnimator() : MaterialColorAnimator("_AddColor", isForAll: true)
{
    public Color addColor;

    protected override Color Value => addColor;

    /// <summary>To be called when the model has got other parts.</summary>
    public void ResetMaterial() => Collect();
}
