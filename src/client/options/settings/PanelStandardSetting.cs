namespace Veylorn;

/// <summary>The page with the settings that most players look for. Its sliders save all of them when it is hidden.</summary>
public sealed partial class PanelStandardSetting : Component
{
    public const string CollaboBgmKey = "CollaboBGMSetting";

    const string AdGachaShowBadgeKey = "AdGachaShowBadgeSetting", MissionNoticeKey = "MissionNoticeSetting", BelovedLvUpSkipKey = "BelovedLvUpSkipSetting";

    [Ui] SettingSwitch _btnCollaboBGM, _btnMission, _btnBeloved, _btnAdGacha;

    /// <summary>A strip tells of each mission that is cleared.</summary>
    public static bool IsMissionNoticeSetting() => LocalSettings.GetInt(MissionNoticeKey, 1) != 0;

    /// <summary>The menu tells when a lottery for a watched advert is free again.</summary>
    public static bool IsAdGachaShowBadgeSetting() => LocalSettings.GetInt(AdGachaShowBadgeKey, 1) != 0;

    /// <summary>After a battle, only every tenth level of affinity is celebrated.</summary>
    public static bool IsBelovedLvUpSkipSetting() => LocalSettings.GetInt(BelovedLvUpSkipKey) != 0;

    protected override void OnStart()
    {
        _btnCollaboBGM.Initialize(CollaboBgmKey, LocalSettings.GetInt(CollaboBgmKey) == 1);
        _btnMission.Initialize(MissionNoticeKey, IsMissionNoticeSetting());
        _btnBeloved.Initialize(BelovedLvUpSkipKey, IsBelovedLvUpSkipSetting());
        _btnAdGacha.Initialize(AdGachaShowBadgeKey, IsAdGachaShowBadgeSetting());
    }
}
