namespace Veylorn;

public sealed class MaterialRootAnimator() : MaterialColorAnimator("_Color", isForAll: true)
{
    public Color color = Color.White;

    protected override Color Value => color;

    /// <summary>To be called when the model has got other parts.</summary>
    public void ResetMaterial() => Collect();
}
