namespace Veylorn;

/// <summary>A move that a unit may choose.</summary>
[Unbuilt("all but its name")]
public sealed partial class BattleBossPattern
{
    /// <summary>Bits numbered by <see cref="BOSS_PATTERN_FLAG"/>.</summary>
    public int flag;

    [Unbuilt("the steps")] public void makeListBattleBossSkill() => Log.Unbuilt();
}
