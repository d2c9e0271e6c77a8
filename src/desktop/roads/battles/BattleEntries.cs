/*
 * Draws a mode of battle by weight and makes the player fit to enter it. Choose runs the mode's
 * preparation at once, which changes the player and the world on the server and musters a party,
 * and returns an Entry for later. The Entry does the client's part: it selects the battle in the
 * client's data and sends the request, whose result reaches done. In between, the client has to
 * learn the changed player, as through BattleHost.Tell, because the entries look up what they
 * select in the client's own data.
 */
using Veylorn.Server;
using static Veylorn.FriendInfo.ServerHelperType;

namespace Veylorn.Desktop;

/// <summary>The way into a battle of each mode: what the player must have for it, and then what the client does to enter.</summary>
sealed class BattleEntries(RuleServer server, Random random)
{
    public delegate void Entry(Action<DP_RESULT> done);

    /// <summary>
    /// MostRaidLevels is an exclusive bound, so raid bosses get levels 1 to 29. LongestWait counts
    /// days from FirstNoon.
    /// </summary>
    const int DuelGateQuest = 220102, FirstNoon = 1_767_582_000, LongestWait = 28, LastTowerDay = 11, MostRaidLevels = 30;

    /// <summary>One raid begins at the weekend, the other after it.</summary>
    static readonly int RaidDay = DayOf(static now => Raids.RoundOf(now).DayOf(now) == Raids.MainDay);
    static readonly int NewRaidDay = DayOf(static now => NewRaids.RoundOf(now).DayOf(now) == NewRaids.MainDay);

    static DataAccessor Accessor => DataManager.accessor;

    readonly RandomParty _party = new(server, random);

    GameWorld World => server.World;
    Player Player => server.Player;

    /// <param name="number">The battle's: fifty fall on one day, since the tables go with the day.</param>
    public static int DayOf(int number) => number / 50 % 2 == 0 ? RaidDay : NewRaidDay;

    /// <summary>
    /// Tries the noons of 28 days in turn and takes the first that suits. The tower must be no
    /// further than day 11 of its season, as its modes can be drawn on both days. If no day fits,
    /// First throws and the class can't be initialised.
    /// </summary>
    static int DayOf(Func<int, bool> suits) => Enumerable.Range(0, LongestWait).Select(static day => FirstNoon + day * Calendar.DaySeconds)
        .First(now => suits(now) && Tower.SeasonOf(now).DayOf(now) <= LastTowerDay);

    /// <summary>
    /// A mode stands in the drawing as often as its weight says, and weight 0 keeps it out. The
    /// modes without a condition weigh 18 together and either raid day adds 4, so a quest comes 8
    /// times in 22 if the two days differ. The server's time must equal RaidDay or NewRaidDay to
    /// the second, or the raids stay out.
    /// </summary>
    public (string Name, Entry Enter) Choose()
    {
        (string Name, int Weight, Func<Entry> Prepare)[] modes =
        [
            ("quest", 8, Quest), ("duel gate", 1, DuelGate), ("tower", 2, () => Climb(isHard: false)), ("hard tower", 1, () => Climb(isHard: true)),
            ("total war", 2, TotalWar), ("vortex", 2, Vortex), ("speedrun", 2, Speedrun),
            ("raid", server.Now == RaidDay ? 4 : 0, Raid), ("boss quest", server.Now == NewRaidDay ? 2 : 0, BossQuest), ("raging boss", server.Now == NewRaidDay ? 2 : 0, RagingBoss),
        ];
        var (name, _, prepare) = Pick([.. modes.SelectMany(static mode => Enumerable.Repeat(mode, mode.Weight))]);
        return (name, prepare());
    }

    /// <summary>
    /// Needs at least one element: for an empty array Next gives 0, and the index is out of range.
    /// </summary>
    T Pick<T>(T[] from) => from[random.Next(from.Length)];

    Entry Quest()
    {
        var quest = Pick([.. World.Quests.Values]);
        // As if the player had come to one of its chapters.
        Player.finished.Remove(quest.quest_id);
        Player.quest[quest.quest_id] = new() { id = quest.quest_id, type = quest.Type, stepNow = random.Next(Math.Max(quest.chapter_cnt, 1)) };
        return EnterQuest(quest);
    }

    Entry DuelGate()
    {
        var enter = EnterQuest(World.Quests[DuelGateQuest]);
        return done => enter(result =>
        {
            // The mode is changed after the answer to the quest's entry and before done, so
            // whoever waits for done already finds the duel gate.
            DataManager.battle.start(BattleMode.DuelGate);
            done(result);
        });
    }

    Entry EnterQuest(QuestRow quest)
    {
        // An index into the list of difficulties, not a difficulty itself; other types of quest
        // use 0.
        var level = quest.IsV3Main ? random.Next(quest.difficulty_list.Length) : 0;
        _party.Muster(quest.entry_limited.FirstOrDefault()?.rules ?? []);
        return done =>
        {
            daQuest.SetMainQuestDifficultyPrefs(level);
            DataManager.clientData.selectedQuestDigest = DataManager.quest.getDigestProgress(quest.quest_id);
            Accessor.questEntry(done, DataManager.quest.getType(quest.quest_id), quest.quest_id, -1, Stranger, 0);
        };
    }

    /// <summary>
    /// The same index picks the slot and the floor, so both lists must run in parallel. For the
    /// hard tower the normal one is marked as cleared, for the normal one as not cleared.
    /// </summary>
    Entry Climb(bool isHard)
    {
        var (season, slots) = (Tower.SeasonOf(server.Now).Number, World.Tower.Slots(isHard));
        server.Ask($"/tower/accept?twid={season}");
        var ladder = Player.climb.In(isHard);
        ladder.floor = random.Next(slots.Length);
        ladder.quest = random.Next(World.Tower.Floors(isHard)[ladder.floor].quest_list.Length);
        (Player.climb.normal.cleared, Player.user.tower_ticket) = (isHard, 1);
        Player.towerForms = [_party.Muster(slots[ladder.floor].rules)];
        var type = isHard ? daTower.TowerType.Hard : daTower.TowerType.Normal;
        return done =>
        {
            DataManager.tower._selectedInfo = new(season, slots[ladder.floor].floor_id, ladder.floor, ladder.quest, "", -1, type);
            Accessor.towerEntry(done, season, type, ladder.floor, ladder.quest, -1, Stranger, 0);
        };
    }

    Entry TotalWar()
    {
        // Runs from 1 to one less than the number of rewards: with 3 and 4 rewards, 1 to 6. The
        // board then gets as many entries as the poster's number, all with the same foe.
        var poster = random.Next(1, World.TotalWar.difficulties.Sum(static difficulty => difficulty.rewards.Length));
        var foe = random.Next(World.TotalWar.foes.Length);
        _party.Muster([]);
        return done =>
        {
            // Not sooner: the board belongs to the day of which the player was last told.
            Player.war.today.board = [.. Enumerable.Repeat(foe, poster)];
            DataManager.totalwar.clientData.selected_target_id = poster;
            Accessor.totalWarEntry(done, poster, -1, Stranger, 0);
        };
    }

    Entry Vortex()
    {
        var vortex = Pick([.. World.Vortexes.Values]);
        // The week's number serves as the schedule everywhere below, in the player's progress, the
        // refill of keys and the request, so these must stay in step.
        var (ladder, week) = (World.LadderOf(vortex), Calendar.Week(server.Now).Number);
        var stage = Pick(ladder.stage_list);
        Player.finished.UnionWith(World.Stories.SelectMany(static story => story.Quests));
        // No stage can lie above this cleared level, so whichever was picked is within reach.
        Player.vortexes[vortex.uzu_id] = new() { uzu_id = vortex.uzu_id, last_schedule_id = week, cleared_lv = int.MaxValue, clear_list = new int[ladder.stage_list.Length] };
        (Player.user.uzu_key, Player.user.uzuLastRefilledScheduleId, Player.user.uzuLastUpdateTime) = (World.VortexKeys.uzu_key_max, week, server.Now);
        _party.Muster([]);
        return done =>
        {
            DataManager.Uzu.SetSelectedUzuInfo(vortex.uzu_id, 0, week, "", stage.stage, 0, stage.home_rate, ladder.use_key);
            Accessor.uzuEntry(done, vortex.uzu_id, week, -1, Stranger, 0, stage.stage);
        };
    }

    Entry Speedrun()
    {
        var stage = Pick([.. World.Speedrun.quest_list.Where(static stage => !stage.sp_flag)]);
        _party.Muster(stage.rules);
        return done =>
        {
            var quest = UtilSpeedrun.GetCurrentOpenQuestDigestList(server.Now)!.Find(one => one.quest_id == stage.quest_id)!;
            DataManager.clientData.selectedQuestDigest = quest;
            DataManager.speedrun.SetSelectedInfo(quest);
            // The helper is drawn only when the entry runs, unlike the other choices, so the
            // moment of the call decides which random number it gets.
            Accessor.speedrunEntry(quest.speedrun_info!.speedrun_id, 1, stage.quest_id, 0, Pick(stage.helpers).cid, done);
        };
    }

    Entry Raid()
    {
        var isAnger = random.Next(2) == 0;
        var boss = Raids.Settle(server.CallOf("", [])).Add(new()
        {
            finder = 1, lv = random.Next(1, MostRaidLevels), isAnger = isAnger, ends = server.Now + Calendar.Hour,
            eneid = isAnger ? World.Raid.anger_boss : Pick(World.Raid.bosses), hpMax = random.Next(1000, 200_000),
        });
        _party.Muster([]);
        // An angry boss is fought with 0 or 1 souls, any other with 1 or 3.
        var (weakest, strongest) = isAnger ? (0, 1) : (1, 3);
        var souls = random.Next(2) == 0 ? strongest : weakest;
        // The boss was added on the server only. The client must fetch its list first, or First
        // finds no boss with this id and throws.
        return done => Accessor.updateRaidInfo(_ =>
        {
            DataManager.raid.execRaidBoss(DataManager.raid.raidEventList!.First(one => one.boss_id == boss.id), souls);
            Accessor.raidEntry(done, boss.id, souls, -1, Stranger, 0);
        });
    }

    Entry BossQuest()
    {
        // The player gets just the bells this quest asks for and twice its souls: for 10 bells and
        // 3 souls, 10 and 6.
        var row = Pick(World.NewRaid.quests);
        (Player.newRaid.bells, Player.newRaid.souls) = (row.bells, 2 * row.souls);
        _party.Muster([]);
        var attack = random.Next(2);
        return done =>
        {
            var quest = DataManager.gameinfo.new_raid!.GetNewRaidBossQuestDigestList()!.Find(one => one.quest_id == row.id)!;
            DataManager.newRaid._client._selectedData.SetData(quest, row.souls, attack == 0 ? daNewRaid.AttackType.Normal : daNewRaid.AttackType.Full);
            // The draw of 0 or 1 is sent as 1 for a normal attack and 2 for a full one, and must
            // agree with the type selected above.
            Accessor.newRaidBossEntry(done, quest, -1, Stranger, 0, 1 + attack);
        };
    }

    Entry RagingBoss()
    {
        // The souls are filled up on the settled state, and the boss is added to that same state,
        // so both reach the client with the update that the entry begins with.
        var state = NewRaids.Settle(server.CallOf("", []));
        state.souls = World.Constants.new_raid_soul_max;
        var boss = state.Add(new() { finder = 1, lv = 1, isAnger = true, isEndless = true, eneid = World.NewRaid.anger_boss, hpMax = random.Next(1000, 60_000), ends = server.Now + Calendar.Hour });
        _party.Muster([]);
        var attack = random.Next(2);
        return done => Accessor.UpdateNewRaidInfo(_ =>
        {
            DataManager.newRaid._client._selectedData.SetData(DataManager.newRaid._raidInfos!.First(one => one.boss_id == boss.id), 1,
                attack == 0 ? daNewRaid.AttackType.Normal : daNewRaid.AttackType.Full);
            Accessor.newRaidAngerBossEntry(done, boss.id, -1, Stranger, 0, 1 + attack);
        });
    }
}
