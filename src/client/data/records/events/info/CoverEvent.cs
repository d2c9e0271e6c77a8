namespace Veylorn;

/// <summary>The cover event, a point race on an area of its own.</summary>
public sealed class CoverEvent
{
    public int cover_id, area_id;
    /// <summary>When the event is shown; the race itself has its own times.</summary>
    public int dist_start, dist_end;
    public int event_start, main_start, event_end;
    public string name = "";
    /// <summary>The points from which a fever begins.</summary>
    public float normal_fever, great_fever;
    public string bgm = "";
    public int[]? sp_cards;
    public bool is_mop_up;
    public CoverPointList? point_list;
    public string[]? info_list;
    public int reward_cid;

    static int Now => DataManager.getServerTime();

    public bool isOpen() => dist_start <= Now && Now < dist_end;

    public bool isPrologue() => event_start <= Now && Now < main_start;

    public bool isPlayable() => event_start <= Now && Now < event_end;

    public bool isMainFinished() => event_end < Now;
}
