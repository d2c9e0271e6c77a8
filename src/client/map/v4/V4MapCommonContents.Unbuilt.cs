namespace Veylorn;

/// <summary>What the screens of the fourth map share.</summary>
[Unbuilt("the contents")]
public sealed partial class V4MapCommonContents : Component
{
    public void SelectRaidBoss() => Log.Unbuilt();
    public void SelectNewRaidBoss() => Log.Unbuilt();
}
