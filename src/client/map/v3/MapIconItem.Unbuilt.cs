namespace Veylorn;

/// <summary>A place on the third map.</summary>
[Unbuilt("the icon")]
public sealed partial class MapIconItem : Component
{
    public static bool IsExistLocalIcon(int iconId) => false;
}
