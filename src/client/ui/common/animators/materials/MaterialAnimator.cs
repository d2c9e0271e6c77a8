/*
 * Writes a colour to _Color on the object's own surfaces each frame.
 */
namespace Veylorn;

public sealed class MaterialAnimator() : MaterialColorAnimator("_Color", isForAll: false)
{
    public Color color = Color.White;

    protected override Color Value => color;
}
