namespace Veylorn;

public static class SpriteExtensions
{
    /// <summary>Gives a sprite or picture its own size in pixels, if the template has it at all; its scale stays.</summary>
    public static void MakePixelPerfectHoldScale(this Widget? widget) => widget?.SetPixelSize();
}
