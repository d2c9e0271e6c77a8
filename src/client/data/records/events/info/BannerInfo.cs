namespace Veylorn;

/// <summary>A banner of the event list.</summary>
public sealed partial class BannerInfo
{
    public BannerType type;
    /// <summary>The picture's name.</summary>
    public string name = "";
    public int quest_id, area_id, place_id;
    /// <summary>Opens the area itself, not the place.</summary>
    public bool isArea;
    public string url = "";
    /// <summary>The first and the last second shown; 0 or less sets no limit.</summary>
    public int start, end;
    public BannerTarget target;
    /// <summary>The icon family.</summary>
    public int category;
    public bool is_list;
    public int priority;
    public int event_area_name, gacha_id;
    public string gacha_type = "", info_url = "";
    public int tab_id;
    /// <summary>The quest that marks the banner cleared; 0 announces what comes soon.</summary>
    public int clear_quest_id;
    public int mission_tab_id;
    public string tab_name = "";

    public daMission.EventMissionId MissionTabId => daMission.GetEventMissionId(mission_tab_id);

    public bool IsEnable() => IsEnable(DataManager.getServerTime());

    public bool IsEnable(int time) =>
        (start < 1 || start <= time) && (end < 1 || time <= end)
        && (type != BannerType.SpeedRun || UtilSpeedrun.IsOpenSpeedrunTown());

    /// <summary>The timer has run out in the end second, though the banner still shows.</summary>
    public bool IsTimerOver(int time) => end >= 1 && time >= end;

    public string GetIconFileName() => category switch
    {
        17 => "QI_speedrun02",
        14 => "QI_007100",
        _ => $"QI_{category * 1000:D6}",
    };

    public string GetBannerFileName() => name;

    public bool IsCommingSoonBanner() => clear_quest_id == 0;

    public bool IsCleared() =>
        type == BannerType.PastArea && clear_quest_id >= 1 && DataManager.quest.IsFinishedQuest(clear_quest_id);
}
