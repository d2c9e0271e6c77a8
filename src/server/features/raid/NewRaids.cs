/*
 * Drives the weekly raid by the clock, with the player's part in call.Player.newRaid. Settle
 * stands at the centre: it compares the stored round with the running one, pays what the old one
 * owes and puts a new state in its place. Map wraps the action routes in the same steps, a check
 * that the raid runs, Settle, the action and Tell, while the two result routes settle after the
 * battle is booked. TellGame describes the event, TellPlayer and Tell the player's standing.
 * OnWin, TakeDailySouls and BuySouls fill the purses that boss quests empty.
 */
namespace Veylorn.Server;

/// <summary>
/// The new raid, each week: a prologue on Friday, bosses on the weekend, and four days to collect. Event quests bring bells, bells and
/// souls pay for boss quests, and every third of those wakes the raging boss. On Thursday neither raid is fought, which leaves the one
/// banner of areas and towns to the other events.
/// </summary>
public sealed partial class NewRaids : Feature
{
    /// <summary>
    /// Days counted from the round's start, Friday being 0: bosses on 1 and 2, Saturday and Sunday,
    /// and from 3, Monday, just collecting.
    /// </summary>
    public const int MainDay = 1, CloseDay = 3;
    const int FirstDay = 4, Ground = 2001;
    const float FullRate = 1.5f;

    public static Round RoundOf(int now) => Calendar.RoundOf(now, days: 7, FirstDay);
    public static Round BossDays(int now) => RoundOf(now).Part(MainDay, CloseDay);
    /// <summary>
    /// Quests of other areas pass on every day, the raid's own on days 0 to 2.
    /// </summary>
    public static bool Admits(GameWorld world, QuestRow quest, int now) => quest.area_id != world.NewRaid.area_id || RoundOf(now).DayOf(now) < CloseDay;

    static bool Runs(Call call) => call.World.NewRaid.name.Length > 0 && !call.Player.IsInTutorial;
    static bool IsFought(Call call) => Runs(call) && RoundOf(call.Now).DayOf(call.Now) is >= MainDay and < CloseDay;

    public override void Map(Routes routes)
    {
        (string Path, Action<Call, NewRaidState> Act)[] paths =
        [
            ("list", (_, _) => { }), ("recover", TakeDailySouls), ("recover_item", BuySouls), ("single_entry", EnterBossQuest),
            ("multi_entry", EnterAngerBoss), ("call", CallFriends), ("record", Record), ("open_treasure_box", OpenBoxes),
        ];
        foreach (var (path, act) in paths)
            routes.Changes("/new_raid/" + path, call =>
            {
                call.Require(Runs(call), Result.NewRaidEventFinished);
                // Settle may put a new object in call.Player.newRaid, so the action gets what it
                // returned and not one read earlier.
                act(call, Settle(call));
                Tell(call);
            });
        // Mapped without the steps above: a Settle before the battle is booked could replace the
        // state it belongs to. Both methods call Settle and Tell themselves.
        routes.Changes("/new_raid/single_result", FinishBossQuest);
        routes.Changes("/new_raid/multi_result", FinishAngerBoss);
        routes.Page("new_raid", RaidPages.NewRaid);
        routes.Page("new_raid/reward", RaidPages.NewRaidRewards);
    }

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        // The clock may have been ahead when souls were taken.
        call.Player.newRaid.nextSouls = Math.Min(call.Player.newRaid.nextSouls, Calendar.EndOfDay(call.Now) + 1);
        // Stands before the check, so that an ended round's debts are paid even where no raid runs
        // now.
        Settle(call);
        if (!Runs(call))
            return;
        var round = RoundOf(call.Now);
        // Progress kept from an earlier week has that week's dates, so they are moved to this
        // round. The end is the start of CloseDay, the same bound as in Admits.
        foreach (var quest in call.Player.quest.Values.Where(quest => call.World.Quests[quest.id].area_id == call.World.NewRaid.area_id))
            (quest.start, quest.end) = (round.Start, round.At(CloseDay));
    }

    /// <summary>
    /// The figures told here must agree with those charged elsewhere: full_soul doubles quest.souls
    /// just as EnterBossQuest does, so change both together.
    /// </summary>
    public override void TellGame(Call call, Dictionary<string, object?> game)
    {
        if (!Runs(call))
            return;
        var (row, round) = (call.World.NewRaid, RoundOf(call.Now));
        game["new_raid"] = new
        {
            raid_id = round.Number, row.name, bg = Ground, row.reward_cid,
            event_start = round.Start, main_start = round.At(MainDay), close = round.At(CloseDay), event_end = round.Next.Start,
            call_point_name = "喚名鈴", call_point_unit = "個", call_point_img = "NewRaid_Bell", anger_front_img = "NewRaid_Strip_01", anger_back_img = "NewRaid_Strip_02",
            area_bgm_loop = "BGM_FIELD_RAID", battle_bgm_intro = "BGM_BOSS_02_INTRO", battle_bgm_loop = "BGM_BOSS_02",
            anger_battle_bgm_intro = "BGM_BOSS_03_INTRO", anger_battle_bgm_loop = "BGM_BOSS_03",
            single_boss_quests = new
            {
                battle_bg = RaidBattles.Field, hp_up = FullRate, atk_up = FullRate, part_tofla_time = Raids.PartMascotSeconds, full_tofla_time = Raids.FullMascotSeconds,
                quest_list = row.quests.Select(quest => new
                {
                    single_boss_id = quest.id, priority = -quest.id, quest.title, use_item = quest.bells, disp_difficulty = quest.difficulty, icon = IconOf(quest.eneid),
                    clear_reward_smash_pt = quest.points, part_soul = quest.souls, full_soul = 2 * quest.souls, eneset_treasure = new[] { quest.first_reward },
                }),
            },
            multi_boss_quest = new
            {
                icon = IconOf(row.anger_boss), battle_bg = RaidBattles.Field, hp_up = FullRate, atk_up = FullRate, boss_max_hp = AngerHp,
                part_tofla_time = Raids.PartMascotSeconds, full_tofla_time = Raids.FullMascotSeconds,
                boss_name = call.World.Characters[row.anger_boss].name, boss_comment = row.comment, pop_time = AngerMinutes, battle_time = AngerSeconds,
            },
            battle_sp_cards = new[] { row.ability }, call_pt_sp_cards = row.bell_cards, smash_pt_sp_cards = row.point_cards,
            event_quests = row.bells.Select(quest => new { quest_id = quest.Key, bonus = quest.Value }),
            smash_pt_reward_list = row.points.Select(reward => reward.Told()), anger_damage_reward_setting = row.damage.Select(reward => reward.Told()),
            anger_reward_damage_rank = row.damage_bonus, anger_reward_combo_rank = row.combo_bonus, treasure_open_need_point = BoxPoints, treasure_open_box_id = row.box,
        };
    }

    public override void TellProgress(Call call)
    {
        if (Runs(call))
            TellPlayer(call, Settle(call));
    }

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns)
    {
        if (!Runs(call) || !call.World.NewRaid.bells.TryGetValue(battle.quest, out var bells))
            return;
        // Settle comes first, so the bells go to the running round's state. The check above is
        // Runs and not IsFought, so the prologue brings bells too.
        Settle(call).bells += SpecialCards.Raise(call, battle, call.World.NewRaid.bell_cards, bells);
        TellPlayer(call, call.Player.newRaid);
    }

    public override void Prepare(Call call, PreparedAccount account)
    {
        if (account.raid_souls > 0)
            AddSouls(call, Settle(call), account.raid_souls);
    }

    /// <summary>
    /// An eneid of 0, as in the default row of a world without a raid, stands for no boss and is
    /// left out.
    /// </summary>
    public override IEnumerable<string> Bundles(GameWorld world) =>
        world.NewRaid.quests.Select(quest => quest.eneid).Append(world.NewRaid.anger_boss).Where(eneid => eneid > 0).Select(eneid => "Town/QI_" + IconOf(eneid));

    /// <summary>Brings the player's raid up to the clock. What an ended round still owes goes to the present box.</summary>
    public static NewRaidState Settle(Call call)
    {
        var (state, round) = (call.Player.newRaid, RoundOf(call.Now).Number);
        // Bosses are brought up to now first, because PayAnger below reads their damage and
        // scores.
        state.bosses.ForEach(boss => boss.Advance(call.Now));
        // Unequal and not just later, so a clock set back to another round turns the state too.
        if (state.round != round)
        {
            // Unrecorded bosses pay before the boxes are counted, as they add box points: 180 and
            // a boss worth 143 make 323, so three boxes are drawn and 23 points stay in the state
            // that Turn gets.
            state.bosses.ForEach(boss => PayAnger(call, state, boss));
            // Seeded by player and ended round, so settling the same state again draws the same
            // prizes from the same box.
            foreach (var item in Draw(call, new Random(call.Uid + state.round), state.boxPoints / BoxPoints))
                Rewards.Send(call.Player, item, "上一次脅敵襲來還沒打開的寶箱");
            state.boxPoints %= BoxPoints;
            state = call.Player.newRaid = RaidState.Turn(call.Player, state, round);
        }
        if (IsFought(call))
            state.Share(call, finder => NewAngerBoss(call, finder));
        return state;
    }

    static string IconOf(int eneid) => $"Raid_{eneid}";

    /// <summary>
    /// treasure_idx is [0] once a quest is won, however often, and empty before, matching
    /// first_reward, which is paid for the first win.
    /// </summary>
    static void TellPlayer(Call call, NewRaidState state) => call.Answer.Add(NodeType.NewRaid, Proc.Replace, new
    {
        raid_id = state.round, uid = call.Uid, smash_point = state.points, soul = state.souls, call_bell = state.bells,
        treasure_open_point = state.boxPoints, next_recover_time = state.nextSouls,
        quest_state = from quest in call.World.NewRaid.quests
                      let wins = state.wins.GetValueOrDefault(quest.id)
                      select new { single_boss_id = quest.id, finished = wins > 0, win_cnt = wins, treasure_idx = Enumerable.Range(0, Math.Min(wins, 1)) },
    });

    static void Tell(Call call)
    {
        // Read anew, since Settle may have replaced the state that a caller such as
        // FinishBossQuest still holds.
        var state = call.Player.newRaid;
        TellPlayer(call, state);
        call.Answer.Add(NodeType.NewRaidBosses, Proc.Replace, state.bosses.ConvertAll(boss => new Dictionary<string, object>(boss.Tell(call, call.World.NewRaid.comment))
        {
            ["pop_time"] = boss.ends, ["call_flag"] = boss.isCalled, ["crnt_treasure_open_pt"] = BoxPointsOf(call, boss),
        }));
        call.Answer.Add(NodeType.Counters, Proc.Override, StateNodes.Counters(call.Player));
    }

    /// <summary>
    /// What goes over the maximum is lost: 990 and 20 make 999 with the default of 999.
    /// </summary>
    static void AddSouls(Call call, NewRaidState state, int souls) => state.souls = Math.Min(state.souls + souls, call.World.Constants.new_raid_soul_max);

    static void TakeDailySouls(Call call, NewRaidState state)
    {
        call.Require(IsFought(call), Result.NewRaidMainFinished);
        call.Require(call.Now >= state.nextSouls, Result.NewRaidSoulsTaken);
        // The first moment after today's end. OnLogin pulls a later one back to the same bound.
        state.nextSouls = Calendar.EndOfDay(call.Now) + 1;
        AddSouls(call, state, call.World.Constants.new_raid_daily_soul_num);
    }

    static void BuySouls(Call call, NewRaidState state)
    {
        var constants = call.World.Constants;
        call.Require(IsFought(call), Result.NewRaidMainFinished);
        // Checked before Pay, so nothing is charged for a full purse. One soul short is enough to
        // buy; AddSouls cuts off the rest.
        call.Require(state.souls < constants.new_raid_soul_max, Result.FullSouls);
        AddSouls(call, state, Souls.Pay(call) switch
        {
            ItemId.SoulFruit => constants.new_raid_recover_soul_by_item_02,
            ItemId.SuperSoulFruit => constants.new_raid_recover_soul_by_item_05,
            _ => constants.new_raid_recover_soul_by_stone,
        });
    }
}
