namespace Veylorn.Server;

/// <summary>Quests that open for some days of every week and are listed a little earlier ("play/recurring_quests"). Their plays come back with them.</summary>
public sealed class RecurringQuests : Feature
{
    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        foreach (var row in call.World.RecurringQuests)
            if (!IsListed(call.World, row.quest, call.Now))
                call.Player.quest.Remove(row.quest);
            else if (call.Player.quest.TryGetValue(row.quest, out var progress))
                SetPeriod(call.World, progress, call.Now);
    }

    public static bool IsListed(GameWorld world, int questId, int now) =>
        Find(world, questId) is not { } row || Calendar.Week(now) is var week && week.At(row.opens - row.announced) <= now && now < week.At(row.opens + row.days);

    public static bool IsOpen(QuestProgress progress, int now) => progress.end is not { } end || progress.start <= now && now < end;

    public static void SetPeriod(GameWorld world, QuestProgress progress, int now)
    {
        if (Find(world, progress.id) is not { } row || Calendar.Week(now) is var week && progress.end == week.At(row.opens + row.days))
            return;
        (progress.disp_start, progress.start, progress.end) = (week.At(row.opens - row.announced), week.At(row.opens), week.At(row.opens + row.days));
        (progress.is_weekly, progress.entry_cnt, progress.treasure_idx) = (true, 0, null);
    }

    static RecurringQuestRow? Find(GameWorld world, int questId) => Array.Find(world.RecurringQuests, row => row.quest == questId);
}

public sealed class RecurringQuestRow
{
    public int quest;
    /// <summary>The weekday, 0 for Monday, and how many days it stays; it leaves by Sunday.</summary>
    public int opens, days = 1;
    /// <summary>So many days earlier it is listed with the time when it opens.</summary>
    public int announced;
}

public sealed partial class GameWorld
{
    public RecurringQuestRow[] RecurringQuests => field ??= PlayOr<RecurringQuestRow[]>("recurring_quests", []);
}

public sealed partial class QuestProgress
{
    /// <summary>Only for a quest that comes and goes.</summary>
    public int? disp_start, start, end;
    public bool? is_weekly;
}
