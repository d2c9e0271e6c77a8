namespace Veylorn;

/// <summary>The scene of the lottery.</summary>
[Unbuilt("the scene")]
public sealed partial class SeqLottery
{
    /// <summary>The start of the newest lottery badge that the player has seen.</summary>
    public const string GachaNewKey = "GachaNew";

    /// <summary>The next visit shows all lotteries, not those of a town.</summary>
    public static void SetGlobalMode() => Log.Unbuilt();
}
