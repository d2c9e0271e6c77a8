namespace Veylorn;

/// <summary>One medal hunt. Its shop opens before the event or with it, and closes after.</summary>
public sealed class MedalHuntMaster
{
    public int medal_id;
    public string medal_name = "";
    public MedalHuntCardRate[]? cards_rate_list;
    public int event_start, event_end;
    public int dist_start, dist_end;
    public string url = "";
    /// <summary>The page between the event's end and the shop's.</summary>
    public string url_after = "";
    public int bg;
    public string telop = "";
    public MedalHuntQuestAddition[]? append_setting_list;

    public bool IsEventOpen() => IsEventOpen(DataManager.getServerTime());
    public bool IsEventOpen(int time) => event_start <= time && time < event_end;
    public bool IsShopOpen() => IsShopOpen(DataManager.getServerTime());
    public bool IsShopOpen(int time) => dist_start <= time && time < dist_end;

    /// <summary>What the player holds of this event's medals.</summary>
    public int GetMedalCount() =>
        DataManager.medalHunt.user_data is { } user && user.IsValid() && user.medal_id == medal_id ? user.cnt : 0;

    public int GetQuestAddMedal(int questId) =>
        append_setting_list?.FirstOrDefault(addition => addition.QuestId == questId)?.AddMedal ?? 0;
}

/// <summary>A character that raises the yield of medals.</summary>
public sealed class MedalHuntCardRate
{
    public int cid;
    public float rate;
}

public sealed class MedalHuntQuestAddition
{
    [JsonKey("quest_id")] public int QuestId;
    [JsonKey("add_medal")] public int AddMedal;
}
