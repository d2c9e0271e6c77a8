/*
 * Gathers the tower's display names, web pages, icon names and the keys for what the device
 * remembers as read. Values that differ between the two ladders stand as pairs of constants, and
 * the getters send both through Pick, which chooses by TowerType. The same helper picks the
 * tower's music in PlayTowerBgm.
 */
namespace Veylorn;

// The tower's names, pages and keys on the device.
public sealed partial class daTower
{
    public const string TowerName = "Veylorn之塔", TowerHardStageName = "黄昏之間", TowerTicketName = "挑戰資格";
    public const string WebURLTotalPoint = "web/tower/total", WebURLTowerReward = "web/tower/reward", WebURLTowerRecord = "web/tower/record";
    public const string WebURLTowerExReward = "web/ex_tower/reward", WebURLTowerExRecord = "web/ex_tower/record";
    public const string WebURLOnlyHowToUseTower = "help/about_tower.html", WebURLOnlyHowToUseTowerEx = "help/about_tower_tasogare.html";
    public const string DefaultTowerQuestIconName = "QI_VeylornTower_Default", DefaultTowerExQuestIconName = "QI_VeylornTower_Ex";
    public const string TowerFirstTutorialReadPrefsName = "TowerFirstTutorialReadPrefs", TowerFirstVisitReadPrefsName = "TowerFirstVisitReadPrefs";
    public const string NewSeasonDialogPrefsName = "TowerNewSeasonDialogReadPrefs", PlayerPrefNewTowerHelp = "NewTowerHelpPrefs";
    public const string TutorialImageFilePath = "Bundle/DramaItem";

    public static readonly string[] TutorialImageNames =
        ["Tutorial_Tower_Help_01_01", "Tutorial_Tower_Help_01_02", "Tutorial_Tower_Help_01_03", "Tutorial_Tower_Help_01_04"];

    /// <summary>
    /// Pick gives null for a value outside the enum, such as (TowerType)2, and this getter and the
    /// next two turn that into an empty string.
    /// </summary>
    public static string GetWebUrlReward(TowerType type) => Pick(type, WebURLTowerReward, WebURLTowerExReward) ?? "";
    public static string GetWebUrlRecord(TowerType type) => Pick(type, WebURLTowerRecord, WebURLTowerExRecord) ?? "";
    public static string GetDefaultIcon(TowerType type) => Pick(type, DefaultTowerQuestIconName, DefaultTowerExQuestIconName) ?? "";
    /// <summary>
    /// Normal gives "TowerFirstVisitReadPrefs_Normal". The enum member's name is part of the key,
    /// so renaming it loses what was stored under the old one.
    /// </summary>
    public static string GetTowerFirstVisitReadPrefsName(TowerType type) => $"{TowerFirstVisitReadPrefsName}_{type}";

    /// <summary>One of two values that lie side by side; the default for a type that is neither.</summary>
    internal static T? Pick<T>(TowerType type, T normal, T hard) => type switch { TowerType.Normal => normal, TowerType.Hard => hard, _ => default };
}
