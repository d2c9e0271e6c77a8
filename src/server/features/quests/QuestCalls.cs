/*
 * Takes a player through a quest: entering, fighting, reporting the result and taking the
 * treasures on its route. Enter and EnterTutorial check the request and end in Start, which fills
 * the battle that Battles.Begin answers and describes it to the client. Finish ends that battle
 * and, if it was won, has WinQuest open treasures and advance the progress before everything is
 * paid out. The state lies in player.battle for the running fight, and in QuestProgress and
 * player.finished for what lasts.
 */
using System.Text.Json;

namespace Veylorn.Server;

/// <summary>From the entry of a quest to its result.</summary>
public sealed partial class QuestCalls : Feature
{
    public override void Map(Routes routes)
    {
        routes.Reads("/quest/drama", ReadDramas);
        // All three entry routes share one handler, which tells the stories apart by the quest and
        // not by the route; the result routes do the same.
        routes.Changes("/quest/entry", Enter);
        routes.Changes("/quest/v3_entry", Enter);
        routes.Changes("/quest/v4_entry", Enter);
        routes.Changes("/quest/result", Finish);
        routes.Changes("/quest/v3_result", Finish);
        routes.Changes("/quest/v4_result", Finish);
        routes.Changes("/quest/treasure", TakeTreasure);
        routes.Changes("/quest/set_history", NoteHistory);
        routes.Changes("/quest/set_favorite", SetFavorites);
    }

    public override void OnQuit(Call call, Battle battle)
    {
        if (battle.quest == 0 || battle.speedrunSince > 0)
            return;
        ActionPoints.Return(call, battle);
        // Gives back the play that Enter counted; a count already at zero stays there.
        if (call.Player.quest.GetValueOrDefault(battle.quest) is { entry_cnt: > 0 } progress)
            progress.entry_cnt--;
    }

    public override IEnumerable<string> Bundles(GameWorld world) =>
        world.Quests.Values.Where(static quest => quest.icon != "").Select(static quest => "Town/QI_" + quest.icon).Distinct();

    public static void Enter(Call call)
    {
        var (player, world) = (call.Player, call.World);
        var quest = world.Quests.GetValueOrDefault(call.Int("qid")) ?? throw new Refusal(Result.QuestWrongFormat);
        // Only the main quests of the third story take a difficulty from the call; for others lv
        // is ignored and the difficulty is 0.
        var difficulty = quest.IsV3Main ? call.Int("lv") : 0;
        call.Require(call.Int("type") == quest.Type && difficulty is >= 0 and <= 2, Result.QuestWrongFormat);
        call.Require(!Covers.IsOver(world, quest, call.Now), Result.CoverFinished);
        call.Require(Quests.IsPlayable(world, player, quest, call.Now), Result.QuestNotOpen);
        // IsPlayable admits some quests that aren't on the player's list, such as those of the
        // third story, so their progress may have to begin here.
        if (!player.quest.TryGetValue(quest.quest_id, out var progress))
            player.quest[quest.quest_id] = progress = new() { id = quest.quest_id, type = quest.Type };
        // Needs the progress from above, and comes before any stamina is spent.
        RequirePlayLeft(call, quest, progress);

        // The day's factor applies to the first-time price too: a price of 1 at a factor of 0.5 is
        // cut to 0, and 15 becomes 7.
        var stamina = QuestEvents.CostOf(call, quest, CostOf(quest, progress, difficulty));
        // The tuple is evaluated from left to right, so spare holds staminaOver as it was before
        // Spend.
        var (spare, boost) = (player.user.staminaOver, ApBoost.Spend(call, stamina));
        progress.entry_cnt++;
        if (call.Int("oc") == 1)
            People.CountOffers(call);
        // Has to come before the next line, which writes into player.battle. The worth noted there
        // is the listed cost, without the day's factor or the first-time price.
        Start(call, quest, progress, difficulty, stamina);
        (player.battle!.boost, player.battle.spareStamina, player.battle.worth, player.battle.entered) = (boost, spare, ListedCost(quest, difficulty), call.Now);
    }

    /// <summary>The battles of the tutorial: first its own quest, later the story's.</summary>
    public static void EnterTutorial(Call call)
    {
        var (player, world) = (call.Player, call.World);
        call.Require(player.IsInTutorial && call.Int("tid") == player.user.tutorial, Result.TutorialInvalidStep);
        if (Tutorial.EnterOwnQuest(world, player) is { } chapter)
        {
            // The progress made here is passed to Start only and never joins the player's list.
            // Its stepNow is the step, counted from 0, that picks the chapter.
            var own = world.Quests[world.Newcomer.tutorial_quest];
            Start(call, own, new() { stepNow = chapter }, 0, 0);
            return;
        }
        // NextMain searches the player's own list, so the progress looked up below exists.
        var quest = Quests.NextMain(world, player) ?? throw new Refusal(Result.QuestNotOpen);
        Start(call, quest, player.quest[quest.quest_id], 0, 0);
    }

    public static void Finish(Call call)
    {
        var (player, world, qid) = (call.Player, call.World, call.Int("qid"));
        var battle = player.battle ?? throw new Refusal(Result.BattleAlreadyUsedData);
        // The tutorial's own battles belong to no quest that the client knows of.
        call.Require(battle.quest == qid || player.IsInTutorial && qid == 0, Result.BattleAlreadyUsedData);
        var isWon = Battles.End(call);
        var quest = world.Quests.GetValueOrDefault(battle.quest) ?? throw new Refusal(Result.BattleAlreadyUsedData);
        var progress = player.quest.GetValueOrDefault(battle.quest);
        // Comes before the check for a win, so lost battles reach the record too.
        if (progress is not null)
            EndlessQuests.Record(call, battle, quest, progress, isWon);
        if (!isWon)
            return;

        // Without progress, as in the tutorial's own quest, there are no treasures, but the drops
        // are still paid below.
        var treasure = progress is null ? [] : WinQuest(call, quest, progress, battle.difficulty);
        // The image name pads the character's id to five digits: 42 gives cha_2d_whole_00042.
        if (world.Battle(quest.quest_id, battle.chapter)?.last_word is { } word)
            call.Answer["message_info"] = new { word.text, image = $"cha_2d_whole_{word.cid:D5}" };
        Battles.PayOut(call, battle, ApBoost.Multiply(battle, [.. treasure, .. battle.drops]));
        Tutorial.WinBattle(call);
    }

    /// <summary>The quest goes on by a step. Answers the treasures that this opened.</summary>
    static List<ItemRef> WinQuest(Call call, QuestRow quest, QuestProgress progress, int difficulty)
    {
        // ToList opens each box once, here; a lazy query would open them again each time it was
        // read.
        var treasure = OpenTreasures(quest, progress, difficulty).Select(item => DropBoxes.Open(call, item)).ToList();
        if (Advance(call, quest, progress, difficulty))
            call.Answer["quest_reward"] = GiveReward(call, quest, difficulty);
        return treasure;
    }

    static ItemRef? GiveReward(Call call, QuestRow quest, int difficulty)
    {
        // A quest without a reward at this difficulty gives nothing and answers null.
        var reward = quest.Reward(difficulty)?.Item;
        if (reward is not null)
            Rewards.Give(call.World, call.Player, reward);
        return reward;
    }

    /// <summary>The treasure on a route, once the player has come that far.</summary>
    public static void TakeTreasure(Call call)
    {
        var (player, world) = (call.Player, call.World);
        var quest = world.Quests.GetValueOrDefault(call.Int("qid"));
        call.Require(quest is not null && player.quest.ContainsKey(quest.quest_id), Result.QuestNotOpen);
        var progress = player.quest[quest!.quest_id];
        // progress.treasure counts the chests taken and is also the index of the next, so they can
        // only be taken in order.
        call.Require(progress.treasure < quest.route_treasure.Length, Result.QuestNoTreasure);
        var chest = quest.route_treasure[progress.treasure];
        // stepNow counts the battles won, so a chest whose pre is 1 can be taken after the second
        // win.
        call.Require(progress.stepNow > chest.pre, Result.QuestNotArrival);

        progress.treasure++;
        // The gold is 200 for each box number and at least 200: box 0 gives 200, box 3 gives 600.
        var item = new ItemRef { treasure = chest.box, type = ItemKind.Item, id = ItemId.Gold, val = 200 * Math.Max(chest.box, 1) };
        Rewards.Give(world, player, item);
        // Proceed adds the chests taken to the battles won, so a chest can be the step that
        // finishes the quest. It must be counted first.
        if (Quests.Proceed(world, player, quest, progress))
            GiveReward(call, quest, 0);
        call.Answer["treasure"] = item;
    }

    public static void ReadDramas(Call call)
    {
        var quest = call.World.Quests.GetValueOrDefault(call.Int("qid")) ?? throw new Refusal(Result.QuestWrongFormat);
        call.Require(call.Player.finished.Contains(quest.quest_id) || call.Player.quest.ContainsKey(quest.quest_id)
            || call.World.IsInOpenBook(quest.quest_id, call.Now), Result.QuestNotOpen);
        call.Answer["drama_list"] = call.World.Battles[quest.quest_id].OrderBy(row => row.chapter)
            .Select(row => new { row.chapter, drama = call.World.Drama(row) }).Where(row => row.drama is not null);
    }

    public static void NoteHistory(Call call)
    {
        const int HistoryLength = 3;
        var (id, played) = (call.Int("qid"), call.Player.playedQuests);
        if (!call.World.Quests.ContainsKey(id))
            return;
        // A quest played again moves to the front instead of appearing twice: 5, 7, 9 becomes 7,
        // 5, 9 after quest 7, and then 4, 7, 5 after quest 4.
        played.Remove(id);
        played.Insert(0, id);
        if (played.Count > HistoryLength)
            played.RemoveRange(HistoryLength, played.Count - HistoryLength);
    }

    /// <summary>
    /// Replaces the whole list; unknown and repeated ids are dropped without a refusal.
    /// </summary>
    public static void SetFavorites(Call call) =>
        call.Player.favoriteQuests = [.. call.All("qids").Select(id => (int)id).Where(call.World.Quests.ContainsKey).Distinct()];

    /// <summary>A quest with a limit has its plays and its treasures back each day, or when it comes round again.</summary>
    static void RequirePlayLeft(Call call, QuestRow quest, QuestProgress progress)
    {
        // A limit of 0 means that there is none.
        if (quest.entry_limit_cnt <= 0)
            return;
        // The start of the next day serves as the mark of today: a different mark means that the
        // last reset was on another day. Weekly quests are not reset here.
        var tomorrow = Calendar.EndOfDay(call.Now) + 1;
        if (progress.is_weekly != true && progress.entry_cnt_valid_time != tomorrow)
            (progress.entry_cnt, progress.treasure_idx, progress.entry_cnt_valid_time, progress.reset_time) = (0, null, tomorrow, tomorrow);
        // The count doesn't include this entry yet, so a limit of 3 admits counts 0, 1 and 2.
        call.Require(progress.entry_cnt < quest.entry_limit_cnt, Result.QuestEntryCountOver);
    }

    /// <summary>The story is nearly free the first time, except at its hardest.</summary>
    static int CostOf(QuestRow quest, QuestProgress progress, int difficulty) =>
        quest.IsV3Main && difficulty < 2 && progress.At(difficulty) is not { finished: true } ? 1 : ListedCost(quest, difficulty);

    /// <summary>
    /// A missing or zero entry for the difficulty falls back to the quest's general stamina.
    /// </summary>
    static int ListedCost(QuestRow quest, int difficulty) =>
        quest.stamina_list.ElementAtOrDefault(difficulty) is > 0 and var listed ? listed : quest.stamina;

    static void Start(Call call, QuestRow quest, QuestProgress progress, int difficulty, int stamina)
    {
        var (player, world, battle) = (call.Player, call.World, Battles.Begin(call));
        EntryLimits.Require(call, quest, difficulty, player.forms[player.nowFormIdx]);

        // In the third story the difficulty itself picks the chapter, 0 to 2 giving 1 to 3.
        // Elsewhere the clamp lets a finished quest repeat its last battle: with five chapters,
        // stepNow 5 gives step 4.
        var step = quest.IsV3Main ? difficulty : Math.Clamp(progress.stepNow, 0, Math.Max(quest.chapter_cnt - 1, 0));
        var chapter = quest.IsV3Main ? step + 1 : quest.chapter_list.ElementAtOrDefault(step);
        // The treasures on the way have places of their own among the grounds.
        var place = step + quest.route_treasure.Count(chest => chest.pre < step);
        var row = world.Battle(quest.quest_id, chapter) ?? throw new Refusal(Result.BattleEntryFailure);
        battle.quest = quest.quest_id;
        (battle.chapter, battle.difficulty, battle.stamina) = (chapter, difficulty, stamina);
        battle.isBoosted = Boosts.IsStrengthened(call);

        // One Random serves the lucky draw, the drops and the prey in this order, so another draw
        // in between can change those that follow.
        var lot = Battles.LotOf(call, quest.quest_id);
        LuckyBattles.Draw(call, battle, row, lot);
        call.Answer["stmRefillTime"] = player.user.stmRefillTime;
        // Quest 12 at chapter 3 gets id 123. A battle without a rule of its own has strength 1,
        // 1.5 or 2 at difficulty 0, 1 or 2.
        call.Answer["battleInfo"] = new
        {
            id = quest.quest_id * 10 + chapter,
            timestamp = call.Now,
            bg = quest.bg_list.ElementAtOrDefault(place),
            row.bgm,
            field_type = quest.field_type.ElementAtOrDefault(place),
            chara = "[]",
            eneset = JsonSerializer.Serialize(BattleBoxes.Deal(call, battle, row, TreasuresToCome(quest, progress, difficulty), lot), Answer.Json),
            // Without a strength every enemy would have no HP.
            rule = Boosts.AddTo(row.rule ?? new() { ["strength"] = 1 + 0.5 * difficulty }, call),
            conditions = row.conditions?.ToJsonString(Answer.Json),
            mop_up_target_data = Prey.Release(call, battle, quest, lot),
        };
        // The client gets no drama when it sends ds as 1. Chapters are counted from 0 in it, so
        // chapter 1 is told as 0.
        if (call.Int("ds") != 1 && world.Drama(row) is { } drama)
        {
            drama["dramaID"] = quest.quest_id;
            drama["chapter"] = Math.Max(chapter - 1, 0);
            call.Answer["drama"] = drama;
        }
    }

    /// <summary>Counts the win. Answers whether the quest, or its difficulty, was finished for the first time.</summary>
    static bool Advance(Call call, QuestRow quest, QuestProgress progress, int difficulty)
    {
        if (quest.IsV3Main)
        {
            // At gives a reference, so a new record is stored in the progress itself.
            var reached = progress.At(difficulty) ??= new();
            var isFirst = !reached.finished;
            reached.finished = true;
            reached.win_cnt++;
            // A win at any difficulty finishes the quest for the routes that depend on it, while
            // the answer concerns this difficulty alone.
            call.Player.finished.Add(quest.quest_id);
            return isFirst;
        }
        // Stops at the number of chapters, so that repeated wins don't push the step past the end.
        if (progress.stepNow < quest.chapter_cnt)
            progress.stepNow++;
        return Quests.Proceed(call.World, call.Player, quest, progress);
    }

    /// <summary>Repeated wins open a quest's treasures one by one; an endless quest has only one that counts.</summary>
    static ItemRef[] TreasuresToCome(QuestRow quest, QuestProgress progress, int difficulty)
    {
        // In the third story each difficulty has treasures of its own.
        var opened = (quest.IsV3Main ? progress.At(difficulty)?.treasure_idx : progress.treasure_idx)?.Length ?? 0;
        // With one of three treasures opened, this gives the second; an is_infinite quest gets all
        // that remain. Start deals from the same list that a win then opens.
        return [.. (quest.Treasures(difficulty) ?? []).Skip(opened).Take(quest.is_infinite ? int.MaxValue : 1)];
    }

    static ItemRef[] OpenTreasures(QuestRow quest, QuestProgress progress, int difficulty)
    {
        var treasures = TreasuresToCome(quest, progress, difficulty);
        // The reference points at the quest's own list or, in the third story, at that of the
        // difficulty, so the assignment below updates the right one.
        ref var opened = ref progress.treasure_idx;
        if (quest.IsV3Main)
            opened = ref (progress.At(difficulty) ??= new()).treasure_idx;
        // Only the length is read back. One opened and one new give 0, 1. The treasures must be
        // chosen before this, or they would be skipped as opened.
        opened = [.. Enumerable.Range(0, (opened?.Length ?? 0) + treasures.Length)];
        return treasures;
    }
}
