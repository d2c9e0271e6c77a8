using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>
/// The festival of the event area runs for ten days of every fourteen. On its last three, the towns around wear lanterns, too.
/// The events of the other areas never end.
/// </summary>
public sealed class EventAreas : Feature
{
    public const int FestivalArea = 36;
    const int EveryDays = 14, FirstDay = 7, OpenDays = 10, LanternDays = 3;

    public static Round RoundOf(int now) => Calendar.RoundOf(now, EveryDays, FirstDay) with { Days = OpenDays };

    public static bool Admits(QuestRow quest, int now) => quest.area_id != FestivalArea || RoundOf(now).Contains(now);

    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        foreach (var row in table("eventareainfo")["event_area_info"]?.AsArray() ?? [])
            if ((int?)row!["area_id"] == FestivalArea)
                (row["start"], row["end"]) = (RoundOf(now).Start, RoundOf(now).End);
        foreach (var town in table("eventplace")["place_event_bg"]?.AsArray() ?? [])
            (town!["start"], town["end"]) = (RoundOf(now).At(OpenDays - LanternDays), RoundOf(now).End);
    }
}
