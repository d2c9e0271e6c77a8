namespace Veylorn;

/// <summary>The vortex mode: bosses that return on schedules, each with a ladder of stages.</summary>
public sealed partial class daUzu
{
    public const int UzuOpenUserRank = 50;
    public const int UzuPlaceBgId = 3002;
    public const int UzuAreaIconId = 92;
    public const int UzuBattleBgId = 130;
    public const int UzuStageNoMin = 1;
    public const string ChallengeKeyName = "挑戰權";
    public const string UzuBannerName = "banner_uzu";
    public const string WebURLSchedule = "web/uzu";
    public const string WebURLOnlyHowToUse = "help/about_uzu.html";
    public const string WebURLScheduleTitle = "【深淵之渦 情報】";
    public const string WebURLOnlyHowToUseTitle = "HELP";

    public UzuMasterConst? info { get; private set; }
    public UzuMasterData[]? uzu { get; private set; }
    public UzuMasterContentData[]? stage { get; private set; }

    // What the player picked on a map, and the vortex whose stage screen is open.
    public int MapSelectedUzuId { get; set; }
    public int MapSelectedScheduleId { get; set; }
    public int MapSelectedAreaId { get; set; }
    public int NowUzuId { get; set; }
    public int NowUzuAreaId { get; set; }
    public int NowUzuScheduleId { get; set; }
    public int SelectedStageNo { get; set; }

    public int ResetChallengeNum => info?.uzu_key_init ?? 0;
    public int ChallengeNumMax => info?.uzu_key_max ?? 0;
    public int ChallengeIntervalRecoverNum => info?.uzu_key_recover_1day ?? 0;
    public int ChallengeItemRecoverNum => info?.uzu_key_recover_item ?? 0;
    public int ChallengeItemUseNum => info?.uzu_key_recover_use ?? 0;
    public int IntervalRecoverTime => info?.uzu_key_update_time ?? 0;

    /// <summary>Takes over the table; what it leaves out stays.</summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        info = Json.ReadRow<UzuMasterConst>(dic, "info") ?? info;
        uzu = Json.ReadRows<UzuMasterData>(dic, "uzu") ?? uzu;
        stage = Json.ReadRows<UzuMasterContentData>(dic, "stage") ?? stage;
        uzuResultInfo = Json.ReadRow<UzuResultInfo>(dic, "_uzuResultInfo") ?? uzuResultInfo;
    }

    public void ClearMaster()
    {
        uzu = null;
        stage = null;
    }

    public static bool IsUzuOpen() => DataManager.user.player is { } player && IsUzuOpen(player.lv);

    public static bool IsUzuOpen(int userRank) => userRank >= UzuOpenUserRank;

    /// <summary>The setting that holds the stage last selected in a vortex.</summary>
    public static string GetPlayerPrefsSelectedStageWord(int uzuId) => $"UzuSelectStage_Uzu{uzuId:D3}";

    /// <summary>The setting that is 1 once the player has seen what opens a closed vortex.</summary>
    public static string GetPlayerPrefsUzuClosedNewWord(int uzuId) => $"CheckedUzuReleaseCondition_{uzuId:D2}";
}
