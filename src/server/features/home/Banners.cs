using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>
/// The banners of the homes ("play/banners"), the events' vignettes ("play/vignettes"), the entries of the portal ("play/portal") and
/// the balloons on the menu's buttons ("play/badges"), written as the client reads them. In place of dates, a row names the "period" in
/// which it runs, and may say that it does so only for its first "days". A banner for what opens "after" a quest, or wants so many
/// "members", waits for a player who has them.
/// </summary>
public sealed class Banners : Feature
{
    static readonly Dictionary<string, Func<int, Round>> Periods = new()
    {
        ["missions"] = Missions.EventRound,
        ["raid"] = Raids.RoundOf,
        ["new_raid"] = NewRaids.RoundOf,
        ["raid_bosses"] = Raids.BossDays,
        ["new_raid_bosses"] = NewRaids.BossDays,
        ["raid_stage"] = now => StageOf(Raids.RoundOf(now), Raids.CloseDay, now),
        ["new_raid_stage"] = now => StageOf(NewRaids.RoundOf(now), NewRaids.CloseDay, now),
        ["festivals"] = Lottery.RoundOf,
        ["event_area"] = EventAreas.RoundOf,
        ["cover"] = now => CoverRow.RoundOf(now, isMopUp: false),
        ["mop_up"] = now => CoverRow.RoundOf(now, isMopUp: true),
        ["medal_shop"] = MedalHunt.ShopRound,
        ["alchemy"] = Alchemy.RoundAt,
        ["week"] = Calendar.Week,
    };

    public override void Map(Routes routes) => routes.Reads("/data/banner", Tell);

    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        if (world.Portal.Count > 0)
            table("eventPortal")["event_portal"] = Dated(world.Portal, now);
        if (world.Badges.Count > 0)
            table("eventbadge")["event_badge"] = Dated(world.Badges, now);
        if (table("v4_event_badge")["v4_event_badge"] is JsonArray { Count: > 0 } stories)
        {
            // Each has its week; after the last, the usual banner has one.
            var round = Calendar.RoundOf(now, 7 * (stories.Count + 1));
            foreach (var (week, story) in stories.Index())
                (story!["start"], story["end"]) = (round.At(7 * week), round.At(7 * (week + 1)));
        }
        foreach (var vignette in world.EventVignettes.OfType<JsonObject>())
            table("vignette")["vignette"]!.AsArray().Add(Dated(vignette, now));
    }

    /// <summary>Counts down to the last battle, and from then on to the day until which its rewards can be collected.</summary>
    static Round StageOf(Round raid, int closeDay, int now) => now < raid.At(closeDay) ? raid with { Days = closeDay } : raid;

    static void Tell(Call call)
    {
        var banners = Dated(call.World.Banners, call.Now).AsArray();
        banners.RemoveAll(banner => !IsOpenTo(call.Player, banner!));
        call.Answer["result"] = banners;
    }

    static bool IsOpenTo(Player player, JsonNode banner) =>
        (banner["after"] is not { } quest || player.finished.Contains((int)quest)) && (banner["members"] is not { } members || player.CountCharacters() >= (int)members);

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
            {
                var round = Periods[(string)period!](now);
                (row["start"], row["end"]) = (round.Start, row["days"] is { } days && row.Remove("days") ? round.At((int)days) : round.End);
            }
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
    public JsonArray Badges => field ??= PlayOr<JsonArray>("badges", []);
    public JsonArray EventVignettes => field ??= PlayOr<JsonArray>("vignettes", []);
}
