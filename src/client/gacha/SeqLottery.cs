namespace Veylorn;

/// <summary>The scene of the lotteries. Whoever leads there says first what it opens with.</summary>
[Unbuilt("the scene")]
public sealed partial class SeqLottery
{
    public enum RingMode { RingTop, RingItem, RingGacha }

    /// <summary>The start of the newest lottery badge that the player has seen.</summary>
    public const string GachaNewKey = "GachaNew";

    public static void SetAreaPlaceMode(int areaID, int placeID) => Log.Unbuilt();
    public static void SetLegendMode(int id) => Log.Unbuilt();
    public static void SetEventMode(int id) => Log.Unbuilt();
    public static void SetComebackMode(int id) => Log.Unbuilt();
    public static void SetStoryMode(int id) => Log.Unbuilt();
    public static void SetAdRewardMode(int id) => Log.Unbuilt();
    public static void SetRaidMode() => Log.Unbuilt();
    public static void SetRaidExMode() => Log.Unbuilt();
    public static void SetRingMode(RingMode mode = RingMode.RingTop) => Log.Unbuilt();
    public static void SetCampaignMode() => Log.Unbuilt();
    public static void SetJewelMode() => Log.Unbuilt();
    public static void SetFreeMode() => Log.Unbuilt();
    public static void SetArcanaMode() => Log.Unbuilt();
    public static void SetChallengeMode() => Log.Unbuilt();
    public static void SetGlobalMode() => Log.Unbuilt();
}
