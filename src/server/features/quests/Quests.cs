namespace Veylorn.Server;

/// <summary>Which quests a player may play, and what finishing one opens.</summary>
public static class Quests
{
    /// <summary>Finishing it doesn't count as finishing an area.</summary>
    const int PrologueArea = 4002;
    const int FirstV4Area = 4001, LastV4Area = 4011;

    public static void Open(Player player, int area, int place)
    {
        if (!player.places.TryGetValue(area, out var places))
            player.places[area] = places = [];
        if (place > 0)
            places.Add(place);
    }

    /// <summary>Puts a quest on the player's list and opens the place where it waits.</summary>
    public static void Offer(GameWorld world, Player player, int questId)
    {
        var quest = world.Quests[questId];
        player.quest.TryAdd(questId, new() { id = questId, type = quest.Type });
        Open(player, quest.area_id, quest.kind == 0 ? quest.place_id : quest.from);
    }

    /// <summary>Offers every quest whose conditions the player has come to meet; due after whatever changes a player.</summary>
    public static void OfferOpened(GameWorld world, Player player, int now)
    {
        foreach (var quest in world.Quests.Values)
            if (!player.quest.ContainsKey(quest.quest_id) && !(quest.IsTold && player.finished.Contains(quest.quest_id))
                && RecurringQuests.IsListed(world, quest.quest_id, now) && IsOpened(world, player, quest, now))
            {
                Offer(world, player, quest.quest_id);
                RecurringQuests.SetPeriod(world, player.quest[quest.quest_id], now);
            }
    }

    /// <summary>All that the client is to know of: the player's quests, and the one that the fourth story's last area waits for.</summary>
    public static IEnumerable<QuestProgress> Listed(GameWorld world, Player player)
    {
        // That area's card opens with the end of the first. Without a quest it could only say that there is none yet.
        var awaited = world.Quests.Values.FirstOrDefault(quest => quest is { IsV4Main: true, area_id: LastV4Area });
        var isOpen = Array.Exists(world.V4LastQuests, last => last.area == FirstV4Area && player.finished.Contains(last.quest_id));
        return awaited is null || !isOpen || player.quest.ContainsKey(awaited.quest_id) || player.finished.Contains(awaited.quest_id) ? player.quest.Values
            : player.quest.Values.Append(new() { id = awaited.quest_id, type = awaited.Type });
    }

    public static bool IsPlayable(GameWorld world, Player player, QuestRow quest, int now)
    {
        if (player.user.lv < world.AreaRanks.GetValueOrDefault(quest.area_id))
            return false;
        if (quest.IsV3Main)
            return IsV3Reached(world, player, quest);
        if (Anomalies.Holds(quest))
            return Anomalies.Admits(player, quest);
        if (DuelGate.Admits(player, quest))
            return true;
        if (!player.quest.TryGetValue(quest.quest_id, out var progress) || !RecurringQuests.IsOpen(progress, now) || quest.flag?.time?.Contains(now) == false)
            return false;
        return (!quest.is_disp_quest_name || HasDoneQuestsFor(player, quest)) && player.user.veylorn_power >= quest.veyskill_border
            && EventAreas.Admits(quest, now) && Covers.Admits(world, quest, now) && Covers.HasPointsFor(world, player, quest, now)
            && Raids.Admits(world, quest, now) && NewRaids.Admits(world, quest, now);
    }

    /// <summary>The quests before it are done, and its own story is still to be told.</summary>
    public static bool IsDue(Player player, QuestRow quest) => HasDoneQuestsFor(player, quest) && !(quest.IsTold && player.finished.Contains(quest.quest_id));

    /// <summary>A step of the quest is done; the last one finishes it. Answers whether that was the first time.</summary>
    public static bool Proceed(GameWorld world, Player player, QuestRow quest, QuestProgress progress)
    {
        if (progress.stepNow + progress.treasure < quest.Steps)
            return false;
        var isFirst = player.finished.Add(quest.quest_id);
        foreach (var card in player.card.Where(card => card.type == 0 && card.id == quest.append_skill?.cid))
            Growth.Learn(world, player, card);
        Meetings.Finish(world, player, quest.quest_id);
        if (quest.kind == 1)
            Open(player, quest.area_id, quest.to);
        if (quest.IsTold)
            player.quest.Remove(quest.quest_id);
        if (quest.IsMain && Array.IndexOf(world.MainStory, quest.quest_id) is >= 0 and var at && at + 1 < world.MainStory.Length)
            Offer(world, player, world.MainStory[at + 1]);
        return isFirst;
    }

    /// <summary>The quest with which the first story goes on; null at its end.</summary>
    public static QuestRow? NextMain(GameWorld world, Player player) =>
        player.quest.Keys.Select(id => world.Quests[id]).FirstOrDefault(quest => quest.IsMain);

    /// <summary>Goes on as after a won battle of the first story, without the fight's own spoils.</summary>
    public static void SkipBattle(Call call)
    {
        var (player, world) = (call.Player, call.World);
        if (NextMain(world, player) is not { } quest)
            return;
        var progress = player.quest[quest.quest_id];
        progress.stepNow++;
        if (progress.stepNow == quest.chapter_cnt)
            progress.treasure = quest.route_treasure.Length;
        Missions.Count(call, quest.quest_id);
        if (Proceed(world, player, quest, progress) && quest.Reward(0)?.Item is { } reward)
            Rewards.Give(world, player, reward);
    }

    static bool IsOpened(GameWorld world, Player player, QuestRow quest, int now)
    {
        if (quest.IsV4Main)
            return IsV4Reached(world, player, quest);
        // The next quest may be younger than the end that the player has reached.
        if (quest.IsMain)
            return Array.IndexOf(world.MainStory, quest.quest_id) is > 0 and var at && player.finished.Contains(world.MainStory[at - 1]);
        // A chain story that follows another quest may begin where the player has never been.
        if (quest is { Type: QuestRow.Campaign, flag: { quest.Length: > 0, chara.Length: 0, time: null } after })
            return after.quest.All(needed => player.finished.Contains(needed.qid));
        // The third story is followed on its chart.
        if (quest.IsV3Main)
            return false;
        if (!IsPlaceOpen(player, quest))
            return false;
        return quest.flag is not { } flag
            || (quest.is_disp_quest_name || HasDoneQuestsFor(player, quest))
            && flag.chara.All(needed => player.card.Exists(card => card.type == 0 && card.id == needed.cid && card.lv >= needed.lv))
            && flag.time?.Contains(now) != false;
    }

    /// <summary>The third story's places are open to everybody; a town of the fourth opens with its first quest.</summary>
    static bool IsPlaceOpen(Player player, QuestRow quest) => quest.v3
        || player.places.TryGetValue(quest.area_id, out var places) && (quest.qversion == 4 || places.Contains(quest.kind == 0 ? quest.place_id : quest.from));

    static bool HasDoneQuestsFor(Player player, QuestRow quest) => quest.flag?.quest.All(needed => player.finished.Contains(needed.qid)) ?? true;

    static bool IsV3Reached(GameWorld world, Player player, QuestRow quest) =>
        world.V3Routes[quest.quest_id].FirstOrDefault() is not { } route || !route.Ways.Any() || route.Ways.Any(player.finished.Contains);

    static bool IsV4Reached(GameWorld world, Player player, QuestRow quest) =>
        world.V4Routes.FirstOrDefault(row => row.quest_id == quest.quest_id) is { } route
        && (route.must_reach == 0 || player.finished.Contains(route.must_reach))
        && world.V4LastQuests.Count(last => last.area != PrologueArea && player.finished.Contains(last.quest_id)) >= route.area_clear_count;
}
