namespace Veylorn;

/// <summary>The banner of the raid.</summary>
[Unbuilt("the banner and its templates")]
public sealed partial class RaidBossIcon : Component
{
    public void Initialize(SceneObject owner, bool isHome) => Log.Unbuilt();
}
