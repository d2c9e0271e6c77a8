namespace Veylorn;

/// <summary>The choice among the fourth story's chapters.</summary>
[Unbuilt("the scene")]
public sealed partial class V4MainStorySelectManager : Component
{
    public static bool PlayV4MainClearEffect;
}
