namespace Veylorn;

/// <summary>The casino's scene, and what a won time attack hands it.</summary>
[Unbuilt("the casino")]
public sealed partial class SeqCasino : Component
{
    public static string _NextSceneName = "", _CasinoScene = "";
    public static QuestDigest? _CurrentQuest;
    public static CasinoType _CasinoType;
    public static int _HitRewardIdx, _RouletteType, _ValueUpRate;
    public static int[]? _ValueUpList, _RoulettePayOut, _TableRate, _LimitedNum;
}
