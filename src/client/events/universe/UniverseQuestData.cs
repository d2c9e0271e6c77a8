/*
 * Works out what a battle did to the headquarters' anomalies by comparing the state before and
 * after the server's data arrives. OnPreDispatchServerData must run first and stores the gauge,
 * the special flag and the fail count; OnPostDispatchServerData then sets that snapshot against
 * the live home data and leaves the outcome in Mode. Mode stays until the next dispatch or
 * ClearChangeMode. Apart from that, the class keeps a backup of the quest ids and a local setting
 * for each kind of anomaly's confirmation dialog.
 */
namespace Veylorn;

/// <summary>The anomalies that a full gauge of the headquarters opens, and what the last battle has changed about them.</summary>
public sealed class UniverseQuestData
{
    public enum AreaMode { Universe, XwrUniverse }

    public enum ChangeMode { None, UniverseOccured, UniverseFinished, XwrUniverseOccured, XwrUniverseFinished }

    readonly record struct XwrCheckParam(int Gauge, bool XwrFlag);

    public const string UniverseQuestName = "異變任務", XwrUniverseQuestName = "交差異變任務", ChallengeTicketName = "萬象鏡之光";
    public const string AreaBgm = "BGM_FIELD_QX4", QuestIconName = "QI_UniverseQuest", XwrQuestIconName = "QI_UniverseQuest03";
    public const string NotOpenDialogCheckedPrefsName = "UniverseQuestConfirmCheckedPrefs", XwrNotOpenDialogCheckedPrefsName = "XwrUniverseQuestConfirmCheckedPrefs";
    public const int BackgroundId = 8000;

    /// <summary>In percent.</summary>
    public const float XwrUniverseOccurRateInit = 10, XwrUniverseOccurRateAddByChara = 0.01f, XwrUniverseOccurRateMaxByChara = 15, XwrUniverseOccurRateMax = 100;

    int[]? _questIds;
    XwrCheckParam? _xwrCheckParam;
    ChangeMode _changeMode;
    int _failCount;

    /// <summary>As the headquarters last opened them; the area still lists them while the battle that spent the gauge is shown.</summary>
    public int[]? QuestIds => _questIds;

    public ChangeMode Mode => _changeMode;

    /// <summary>How often the special anomaly had failed to come before the last battle.</summary>
    public int FailCount => _failCount;

    static HeadquartersHome Home => DataManager.headquarters.home;

    public static string GetDramaTitle(QuestType questType) => questType == QuestType.XwrUniverse ? "交差異變發生！" : "異變發生！";

    public static void SaveDialogNotOpen(bool isXwr) => LocalSettings.Set(DialogKey(isXwr), 1);
    public static bool IsDialogNotOpen(bool isXwr) => LocalSettings.GetInt(DialogKey(isXwr)) != 0;
    public static void ClearDialogNotOpen(bool isXwr) => LocalSettings.Delete(DialogKey(isXwr));

    /// <summary>
    /// Null or an empty array keeps the earlier backup, so the ids survive a refresh that no longer
    /// lists them; only ClearBackupQuestIds empties it.
    /// </summary>
    public void BackupQuestIds(int[]? questIds) => _questIds = questIds is { Length: > 0 } ? questIds : _questIds;
    public void ClearBackupQuestIds() => _questIds = null;
    public void ClearChangeMode() => _changeMode = ChangeMode.None;

    /// <summary>
    /// Copies the values, since Home is read afresh on each access and will show the new state
    /// after the dispatch.
    /// </summary>
    public void OnPreDispatchServerData() => (_xwrCheckParam, _failCount) = (new(Home.universe_gauge, Home.IsXwrUniverseOccured()), Home.xwr_fail_cnt);

    /// <summary>
    /// Without a snapshot the result is None. Otherwise four flags decide: full and special before,
    /// full and special now. With a maximum of 100, a gauge of 90 that is now full without the
    /// special flag gives UniverseOccured. Pairs that should not follow each other are logged, and
    /// an unchanged state falls through to None.
    /// </summary>
    public void OnPostDispatchServerData() => _changeMode = _xwrCheckParam is not var (gauge, wasXwr) ? ChangeMode.None
        : (wasFull: gauge >= DataManager.config.universe_quest_gauge_max, wasXwr, isFull: DataManager.headquarters.IsGaugeMax, isXwr: Home.IsXwrUniverseOccured()) switch
        {
            (false, true, _, _) => Impossible($"出撃前の状態がおかしそう… gauge:{gauge} xwrFlag:{wasXwr}"),
            (false, false, true, false) => ChangeMode.UniverseOccured,
            (false, false, true, true) => Impossible("未発生から交差異変クエストが発生しています"),
            (true, false, true, true) => ChangeMode.XwrUniverseOccured,
            (true, false, false, _) => ChangeMode.UniverseFinished,
            (true, true, false, _) => ChangeMode.XwrUniverseFinished,
            (true, true, true, false) => Impossible("交差異変クエストから異変クエストへ遷移しています"),
            _ => ChangeMode.None,
        };

    static string DialogKey(bool isXwr) => isXwr ? XwrNotOpenDialogCheckedPrefsName : NotOpenDialogCheckedPrefsName;

    /// <summary>
    /// Lets a switch arm log and still yield a value, so an unexpected transition is treated as no
    /// change.
    /// </summary>
    static ChangeMode Impossible(string message)
    {
        DebugUtils.LogError(message);
        return ChangeMode.None;
    }
}
