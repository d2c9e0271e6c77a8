using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>Each weekday is a good day for some quests: for that day they cost less or teach and pay more ("play/quest_events").</summary>
public sealed class QuestEvents : Feature
{
    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        if (world.QuestEvents.Length == 0)
            return;
        // The whole week is told at once, so that the table changes only on Mondays.
        var week = Calendar.Week(now);
        table("various")["quest_event"] = new JsonArray(
        [
            .. from row in world.QuestEvents
               from day in row.weekdays
               select new JsonObject
               {
                   ["start"] = week.At(day), ["end"] = week.At(day + 1),
                   ["quest_list"] = new JsonArray([.. row.quests.Select(id => new JsonObject { ["type"] = world.Quests[id].Type, ["quest_id"] = id })]),
                   ["param"] = new JsonObject { ["ap"] = row.ap, ["exp"] = row.exp, ["chara_exp"] = row.chara_exp, ["gold"] = row.gold, ["ap_text"] = row.ap_text },
               },
        ]);
    }

    /// <summary>What an entry costs today. The client cuts it to a whole number, too.</summary>
    public static int CostOf(Call call, QuestRow quest, int stamina) => (int)((Of(call.World, quest.quest_id, call.Now)?.ap ?? 1) * stamina);

    public static (int Exp, int CharaExp, int Gold) Raise(GameWorld world, Battle battle, int exp, int charaExp, int gold) =>
        Of(world, battle.quest, battle.entered) is { } day ? ((int)(exp * day.exp), (int)(charaExp * day.chara_exp), (int)(gold * day.gold)) : (exp, charaExp, gold);

    static QuestEventRow? Of(GameWorld world, int questId, int now) =>
        Array.Find(world.QuestEvents, row => row.weekdays.Contains(Calendar.Weekday(now)) && row.quests.Contains(questId));
}

public sealed class QuestEventRow
{
    /// <summary>0 is Monday.</summary>
    public int[] weekdays = [];
    public int[] quests = [];
    public decimal ap = 1, exp = 1, chara_exp = 1, gold = 1;
    /// <summary>In place of "AP 0.5倍".</summary>
    public string ap_text = "";
}

public sealed partial class GameWorld
{
    public QuestEventRow[] QuestEvents => field ??= PlayOr<QuestEventRow[]>("quest_events", []);
}

public sealed partial class Battle
{
    /// <summary>When it was entered: a good day lasts until the end of what began on it.</summary>
    public int entered;
    /// <summary>The AP by which a win pays, where they aren't those that were spent: on a good day, and in battles that cost none.</summary>
    public int worth;
}
