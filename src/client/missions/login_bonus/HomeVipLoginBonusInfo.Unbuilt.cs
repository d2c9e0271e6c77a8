namespace Veylorn;

/// <summary>The ticker of the paid login bonuses at home.</summary>
[Unbuilt("the ticker")]
public sealed partial class HomeVipLoginBonusInfo : Component
{
    public static HomeVipLoginBonusInfo? Create(SceneObject parent) => null;
    public void Initialize() => Log.Unbuilt();
}
