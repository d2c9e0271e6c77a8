namespace Veylorn;

public sealed partial class HelperInfoItem : Component
{
    /// <summary>Shows the helper of a won battle in a row of the type for battle results.</summary>
    [Unbuilt("the row of a helper")]
    public static void ShowAfterBattle(SceneObject parent, FriendInfo helper) { }
}
