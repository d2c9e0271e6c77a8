namespace Veylorn;

/// <summary>The numbers, names and rules that the sortie's screens share.</summary>
public static partial class UtilSortie
{
    public enum OffHoursType
    {
        None,
        /// <summary>The day has changed since the player's state was fetched.</summary>
        DayByDay,
        Finished,
    }

    public const string Folder = "Sortie", SortieBundleFilePath = "Bundle/" + Folder;
    public const string WebURLReward = "web/sortie/reward", WebURLRanking = "web/sortie/ranking", WebURLHelp = "help/about_sortie_power.html";
    public const string LoginNextInfoComment = "雖然可能是場艱辛的戰鬥，\n就靠著和大家的羈絆將敵人打個落花流水吧！";
    public const int NaviCharaCid = 1286, JoinNumMax = 100;

    /// <summary>Strength for each level of affection, for each cleared quest of the character, and for a finished biography.</summary>
    public const int ParamBonusBeloved = 3, ParamBonusClearQuest = 1000, ParamBonusGroupExpansionLvMax = 1000;
    public const int XwRBonusRateCoefficient = 10000, XwrBonusRateMaxMemberNum = 1000;

    public static readonly string[] TutorialImageNames =
        ["Tutorial_Sortie_Help_02_01", "Tutorial_Sortie_Help_02_02", "Tutorial_Sortie_Help_02_03", "Tutorial_Sortie_Help_02_04"];

    public static bool IsBestEvaluation(SortieEvaluation eval) => eval == SortieEvaluation.SSS_P;

    public static OffHoursType GetOffHoursType(SortieInfo? info)
    {
        var now = DataManager.getServerTime();
        if (info is null || info.end_time < now)
            return OffHoursType.Finished;
        return (DataManager.sortie.playData?.valid_time ?? 0) < now ? OffHoursType.DayByDay : OffHoursType.None;
    }

    public static (string Title, string Message)? GetReturnDialogTextList(OffHoursType offHoursType)
    {
        switch (offHoursType)
        {
            case OffHoursType.Finished: return ("", "「絆之大出擊」的開放期間\n已結束。");
            case OffHoursType.DayByDay: return ("日期已變更", "「絆之大出擊」\n已遷移。");
            default:
                DebugUtils.LogError("");
                return null;
        }
    }

    public static PanelCommonDialog CreateCommonDialog(SceneObject parent) => PanelCommonDialog.CreateCommonDialog(parent)!;

    /// <summary>Tells why the player can't stay. Null while the sortie can be played.</summary>
    public static PanelCommonDialog? SendHomeIfOver(SortieInfo? info, SceneObject parent, Action? goHome)
    {
        if (GetOffHoursType(info) is not (not OffHoursType.None and var reason) || GetReturnDialogTextList(reason) is not var (title, message))
            return null;
        return PanelCommonDialog.Ask(parent, message, _ => goHome?.Invoke(), title: title, okSound: "SE_FIX");
    }
}
