namespace Veylorn;

public sealed class MaterialAddColorAnimator() : MaterialColorAnimator("_AddColor", isForAll: false)
{
    public Color addColor;

    protected override Color Value => addColor;

    protected override void OnCreate()
    {
        // Only a clip may add light; what the template says doesn't count.
        addColor = Color.Black;
        base.OnCreate();
    }
}
