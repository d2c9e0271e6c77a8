namespace Veylorn;

/// <summary>A conquest event, played on from a point of the main story.</summary>
public sealed class ConquestEvent
{
    public int subjugation_id, event_start, event_end;
    public string name = "";
    public int close;
    /// <summary>The main-story quest that must be passed.</summary>
    public int border_quest_id;
    public ConquestPosition? own_base_position;
    public int last_boss_expedition_cnt;
    public bool disable_continue;
    public int day_bg, night_bg, suicide_id, bg, cmdMax, recovery_time;
    public ConquestFullAttackParam? full_atk_params;
    public bool retry_mana;

    static int Now => DataManager.getServerTime();

    public bool isOpen() => event_start <= Now && Now < event_end;

    /// <summary>Without an event this holds, as <see cref="isAfter"/> does.</summary>
    public bool isBefore() => subjugation_id < 1 || event_start != 0 && Now < event_start;

    public bool isAfter() => subjugation_id < 1 || event_end != 0 && event_end < Now;

    public bool isPlayable()
    {
        if (!isOpen())
            return false;
        if (DataManager.quest.nextMainQuest is not { } next)
            return true;
        return DataManager.episode.getEpisodeDesc(next.quest_id) is { } now
            && DataManager.episode.getEpisodeDesc(border_quest_id) is { } border
            && (border.IsBefore(now) || isClearedRouteQuest(border_quest_id));
    }

    public bool isClearedRouteQuest(int quest_id) =>
        DataManager.quest.findDigest(quest_id) is { } quest && quest.isRouteQuest && quest.isLastChapter();
}

public sealed class ConquestFullAttackParam
{
    public float atk_up, hp_up;
    public bool mana;
}

/// <summary>A place on the conquest map.</summary>
public sealed class ConquestPosition
{
    public float x, y;
}
