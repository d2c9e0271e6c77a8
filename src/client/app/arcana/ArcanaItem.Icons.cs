namespace Veylorn;

public sealed partial class ArcanaItem
{
    /// <summary>The picture's name; empty for no item.</summary>
    public static string GetIconName(int itemId) => itemId < 1 ? "" : $"cha_2d_icon_{itemId:D5}";
}
