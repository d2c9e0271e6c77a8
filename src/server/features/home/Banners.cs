using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>
/// The banners of the homes ("play/banners"), the events' vignettes ("play/vignettes") and the entries of the portal ("play/portal"),
/// written as the client reads them. In place of dates, a row names the "period" in which it runs.
/// </summary>
public sealed class Banners : Feature
{
    /// <summary>The first and the last second of the running round.</summary>
    static readonly Dictionary<string, Func<int, (int Start, int End)>> Periods = new()
    {
        ["missions"] = now => (Missions.EventRound(now).Start, Missions.EventRound(now).End),
        ["raid"] = now => (Raids.RoundOf(now).Start, Raids.RoundOf(now).End),
        ["new_raid"] = now => (NewRaids.RoundOf(now).Start, NewRaids.RoundOf(now).End),
        ["festivals"] = now => (Lottery.RoundOf(now).Start, Lottery.RoundOf(now).End),
        ["event_area"] = now => (EventAreas.RoundOf(now).Start, EventAreas.RoundOf(now).End),
        ["cover"] = now => (CoverRow.RoundOf(now, isMopUp: false).Start, CoverRow.RoundOf(now, isMopUp: false).End),
        ["mop_up"] = now => (CoverRow.RoundOf(now, isMopUp: true).Start, CoverRow.RoundOf(now, isMopUp: true).End),
        ["medal_shop"] = now => (MedalHunt.RoundOf(now).Start, MedalHunt.ShopEnd(now) - 1),
    };

    public override void Map(Routes routes) => routes.Reads("/data/banner", call => call.Answer["result"] = Dated(call.World.Banners, call.Now));

    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        if (world.Portal.Count > 0)
            table("eventPortal")["event_portal"] = Dated(world.Portal, now);
        foreach (var vignette in world.EventVignettes.OfType<JsonObject>())
            table("vignette")["vignette"]!.AsArray().Add(Dated(vignette, now));
    }

    public override IEnumerable<string> Bundles(GameWorld world) => Rows(world.Banners).Concat(Rows(world.Portal)).SelectMany(row => new[]
    {
        Bundle("Banner", row["name"]), Bundle("Portal", row["icon"]), Bundle("Town", row["bg_img"]), Bundle("Trimmed_Whole", row["chara"]),
        row["is_list"] is null ? null : $"Town/QI_{(int?)row["category"] * 1000 ?? 0:D6}",
    }).OfType<string>();

    static string? Bundle(string folder, JsonNode? name) => name is null ? null : $"{folder}/{name}";

    static JsonNode Dated(JsonNode rows, int now)
    {
        var dated = rows.DeepClone();
        foreach (var row in Rows(dated).ToList())
            if (row["period"] is { } period && row.Remove("period"))
                (row["start"], row["end"]) = Periods[(string)period!](now);
        return dated;
    }

    static IEnumerable<JsonObject> Rows(JsonNode? node) => node switch
    {
        JsonArray list => list.SelectMany(Rows),
        JsonObject row => row.SelectMany(key => Rows(key.Value)).Prepend(row),
        _ => [],
    };
}

public sealed partial class GameWorld
{
    public JsonArray Portal => field ??= PlayOr<JsonArray>("portal", []);
    public JsonArray EventVignettes => field ??= PlayOr<JsonArray>("vignettes", []);
}
