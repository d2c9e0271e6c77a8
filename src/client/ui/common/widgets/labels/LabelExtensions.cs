namespace Veylorn;

public static class LabelExtensions
{
    /// <summary>Makes the letters narrower, not smaller, where the text is too wide.</summary>
    public static void SqueezeTo(this Label label, float width)
    {
        var scale = label.Object.LocalScale;
        label.Object.LocalScale = scale with { X = label.PrintedSize.X * scale.Y > width ? width / label.PrintedSize.X : scale.Y };
    }
}
