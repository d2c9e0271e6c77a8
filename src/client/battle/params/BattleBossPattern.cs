namespace Veylorn;

/// <summary>A move that a unit may choose.</summary>
[Unbuilt("all but its name")]
public sealed partial class BattleBossPattern
{
    [Unbuilt("the steps")] public void makeListBattleBossSkill() => Log.Unbuilt();
}
