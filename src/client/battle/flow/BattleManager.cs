namespace Veylorn;

/// <summary>Conducts the battle that is open.</summary>
[Unbuilt("the battle")]
public sealed partial class BattleManager : Component
{
    // Set by the entry, and kept while the battle's scene loads.
    /// <summary>Server time by which events and VIP services are judged during the battle.</summary>
    public static int BattleStartTime;
    public static int BattleApBoostRate = 1;
    public static int BattleNewRaidBossID = -1;

    public TargetInfo.TargetTreasure? _targetTreasure;

    public static BattleManager? Get() => null;

    /// <summary>Who comments on the result, and how.</summary>
    [Unbuilt("the result screen")]
    public void setResultCharacter(string image, string text) => Log.Unbuilt();
}
