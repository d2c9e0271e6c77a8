namespace Veylorn;

/// <summary>The page with the settings that most players look for.</summary>
[Unbuilt("the page")]
public sealed partial class PanelStandardSetting : Component
{
    const string AdGachaShowBadgeKey = "AdGachaShowBadgeSetting", MissionNoticeKey = "MissionNoticeSetting";

    /// <summary>A strip tells of each mission that is cleared.</summary>
    public static bool IsMissionNoticeSetting() => LocalSettings.GetInt(MissionNoticeKey, 1) != 0;

    /// <summary>The menu tells when a lottery for a watched advert is free again.</summary>
    public static bool IsAdGachaShowBadgeSetting() => LocalSettings.GetInt(AdGachaShowBadgeKey, 1) != 0;

    /// <summary>After a battle, only every tenth level of affinity is celebrated.</summary>
    public static bool IsBelovedLvUpSkipSetting() => LocalSettings.GetInt("BelovedLvUpSkipSetting") != 0;
}
