/*
 * Fights the sample world's quests, tower, total war, vortexes, races and raid bosses with the
 * real client battle, against answers from the server's code. A Wayfarer holds the player on the
 * server's side and moves through the days; LoadTables gives the client the tables of the current
 * day, and Open hands it the player and the entry before the scene starts. Fight then plays with
 * skills and notes defeats in _lost, while some tests use Open and PlayOut to leave the party
 * alone. Become, Await and other steps that move the day come before LoadTables.
 */
using System.IO.Compression;
using Veylorn.Desktop;
using Veylorn.Server;
using static Veylorn.FriendInfo.ServerHelperType;

namespace Veylorn.Tests;

/// <summary>The sample world's battles are played, not estimated: each as the server sends it, by the party that a <see cref="Wayfarer"/> has by then.</summary>
public sealed class WorldBattleTests : BattleTest
{
    const int LastOfFirstStory = 210110, Seconds = 900;

    static readonly GameWorld World = Wayfarer.World;

    /// <summary>
    /// Fight adds a line for each battle that isn't won. Tests either expect it empty at the end or
    /// compare its count before and after one fight.
    /// </summary>
    readonly List<string> _lost = [];
    Wayfarer _player = new();

    public WorldBattleTests() => Log.Written += ForgiveTips;

    static DataAccessor Accessor => DataManager.accessor;

    /// <param name="version">0 for the first story, which begins with the tutorial; the others can be begun right after that.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(4)]
    public void AStoryIsWonWithoutAnyOtherQuest(int version)
    {
        LoadTables();
        // Play is lazy: a battle is fought while the player stands at its entry, and asking for
        // the next reports this one as won, whatever came of it. One defeat therefore doesn't stop
        // the rest. The second filter drops battles of other versions that were only needed on the
        // way.
        foreach (var (goal, entry) in _player.Play(Wayfarer.Goals.Where(goal => goal.IsStory && goal.Quest.qversion == version))
            .Where(battle => battle.Goal.Quest.qversion == version))
            Fight(goal, entry);

        Assert.Empty(_lost);
    }

    [Fact]
    public void EveryOtherQuestIsWonAtTheLevelThatItsDifficultyAsksFor()
    {
        LoadTables();
        // The stories stay among the goals because they open other quests; only their battles are
        // skipped.
        foreach (var (goal, entry) in _player.Play(Wayfarer.Goals).Where(static battle => !battle.Goal.IsStory))
            Fight(goal, entry);

        Assert.Empty(_lost);
    }

    /// <summary>Those that the test above wins with the same party. Near the border a battle may go either way.</summary>
    [Fact]
    public void SkillsDecideTheHarderThird()
    {
        var difficulties = Wayfarer.Goals.Select(static goal => goal.Difficulty).OrderDescending().ToArray();
        var (count, won) = (difficulties.Length / 3, new List<string>());
        LoadTables();
        // The border is the difficulty just after the first third, and equals count too. Of 90
        // goals count is 30, so at least 31 qualify, and 3 wins are tolerated.
        foreach (var (goal, entry) in _player.Play(Wayfarer.Goals).Where(battle => battle.Goal.Difficulty >= difficulties[count]))
        {
            // Opened without Fight, which would tap the skills.
            Open(entry, EntryOf(goal));
            AutoCtrlManager.enableAutoCtrl = true;
            if (PlayOut(Seconds) == eBattleResult.kWin)
                won.Add($"{goal.Quest.quest_id}/{goal.Level}");
        }

        Assert.True(won.Count <= count / 10, "Won without skills: " + string.Join(' ', won));
    }

    [Fact]
    public void WhatAwaitsAfterTheStoriesIsLostAtHalfTheLevelThatItAsksFor()
    {
        // At difficulty 28 the party gets level 28 * 8 * 50 / 500 = 22 instead of 44.
        _player = new() { PercentOfAsked = 50 };
        LoadTables();
        var won = new List<int>();
        foreach (var (goal, entry) in _player.Play(Wayfarer.Goals).Where(static battle => battle.Goal is { IsStory: false, Quest.IsV3Main: false, Difficulty: >= 28 }))
        {
            var lost = _lost.Count;
            Fight(goal, entry);
            // An unchanged count means that Fight noted no defeat, so the battle was won.
            if (_lost.Count == lost)
                won.Add(goal.Quest.quest_id);
        }

        Assert.Empty(won);
    }

    /// <summary>A lottery's best warrior doesn't win them alone; a skill or a drag does.</summary>
    [Fact]
    public void ALuckyPartyThatIsLeftAloneLosesToTheFirstStorysBosses()
    {
        const int Lucky = 1321;
        LoadTables();
        var (fought, won) = (0, new List<int>());
        foreach (var (goal, entry) in _player.Play(Wayfarer.Goals.Where(static goal => goal.Quest is { IsMain: true, quest_id: <= LastOfFirstStory })))
        {
            var player = _player.Player;
            // Skipped battles still count as won for the player when the loop goes on.
            if (player.IsInTutorial || !World.Battle(player.battle!.quest, player.battle.chapter)!.waves.Any(static wave => (bool)wave["boss"]!))
                continue;
            if (!player.card.Exists(static card => card.id == Lucky))
                Growth.AddCard(World, player, Lucky, 1);
            // The party is mustered anew before each quest battle, so the warrior has to be put in
            // the second place every time. Open then tells the client of it.
            player.forms[0].main[1] = player.card.Find(static card => card.id == Lucky)!.idx;
            Open(entry, EntryOf(goal));
            if (PlayOut(Seconds) == eBattleResult.kWin)
                won.Add(goal.Quest.quest_id);
            fought++;
        }

        // Without this, a loop that met no boss would pass as well.
        Assert.Equal(4, fought);
        Assert.Empty(won);
    }

    [Fact]
    public void ANewcomersPartyThatIsLeftAloneLosesTheEndOfTheFirstStory()
    {
        LoadTables();
        // First stops the enumeration at this battle, before its victory is reported, so the
        // player still stands at its entry.
        var (goal, entry) = _player.Play(Wayfarer.Goals.Where(static goal => goal.Quest.IsMain)).First(static battle => battle.Goal.Quest.quest_id == LastOfFirstStory);
        // Only the cards are exchanged, for those of a player who hasn't begun; the story's
        // progress and the entry remain.
        _player.Player.card = new Wayfarer().Player.card;

        Open(entry, EntryOf(goal));

        Assert.Equal(eBattleResult.kLose, PlayOut(Seconds));
    }

    /// <summary>Each character fights once on a floor, so the box is dealt out among its battles.</summary>
    [Theory]
    [InlineData("beginner", 1, 0)]
    [InlineData("veteran", 5, 5)]
    public void TheTowerIsClimbed(string account, int floors, int hardFloors)
    {
        Become(account);
        // Await needs an object to know that it has found something; this serves only as a sign
        // for the first day of a season.
        _player.Await(() => Tower.SeasonOf(_player.Now).DayOf(_player.Now) == 0 ? this : null);
        LoadTables();
        var (player, season) = (_player.Player, Tower.SeasonOf(_player.Now).Number);
        _player.Ask($"/tower/accept?twid={season}");
        foreach (var (path, type, count) in new[] { ("tower", daTower.TowerType.Normal, floors), ("ex_tower", daTower.TowerType.Hard, hardFloors) })
            foreach (var (floor, row) in World.Tower.Floors(type == daTower.TowerType.Hard).Take(count).Index())
                foreach (var (number, quest) in row.quest_list.Index())
                {
                    // The rules of who may enter go by floor, and Muster leaves out cards that
                    // they refuse.
                    var rules = World.Tower.Slots(type == daTower.TowerType.Hard)[floor].rules;
                    // Deals the cards by rank: with three battles on a floor, the first takes
                    // ranks 0, 3 and 6, the second 1, 4 and 7, so the strength is spread and no
                    // card comes twice.
                    player.towerForms = [_player.Muster(Strongest().Where((_, rank) => rank % row.quest_list.Length == number), rules)];
                    player.user.tower_ticket = 1;
                    // The server is asked first, as an argument; its answer is then what the
                    // client receives when it makes the same entry itself.
                    Fight($"{path} {row.floor_id}/{number}", _player.Ask($"/{path}/entry?twid={season}&floor={floor}&snum={number}"),
                        done => Accessor.towerEntry(done, season, type, floor, number, -1, Stranger, 0));
                    // Reported as won even after a defeat, so that the climb goes on and _lost
                    // gathers all failures.
                    _player.Ask($"/{path}/result?res=1");
                }

        Assert.Empty(_lost);
    }

    [Theory]
    [InlineData("beginner", 0)]
    [InlineData("veteran", 4)]
    public void EveryFoeOfTheTotalWarIsBeaten(string account, int difficulty)
    {
        Become(account);
        LoadTables();
        // The board belongs to the day of which the player was last told.
        _player.Tell();
        // Posters count from 1, with one for each reward of a difficulty. If there were 3 rewards,
        // difficulty 4 would begin at poster 13.
        var poster = 1 + difficulty * World.TotalWar.difficulties[0].rewards.Length;
        foreach (var (number, foe) in World.TotalWar.foes.Index())
        {
            // The board is filled up to the poster with the same foe, so the poster asked for
            // shows this one.
            _player.Player.war.today.board = [.. Enumerable.Repeat(number, poster)];
            Fight($"set {foe.set}", _player.Ask($"/totalwar/entry?tid={poster}"), done => Accessor.totalWarEntry(done, poster, -1, Stranger, 0));
        }

        Assert.Empty(_lost);
    }

    /// <summary>Who has just reached their rank begins them, though hardly fed; the last stages want a party that was strengthened for them.</summary>
    [Fact]
    public void TheVortexesGrowWithWhoClimbsThem()
    {
        // Count only drives the lazy enumeration: the quests are completed on the server without a
        // battle.
        _ = _player.Play(Wayfarer.Goals.Where(static goal => goal.Difficulty <= 10)).Count();
        _player.TrainUntil(() => _player.Player.user.lv >= Vortexes.OpenRank);
        LoadTables();
        (int Stage, int Level, bool IsWon)[] attempts = [(1, 5, true), (3, 30, true), (6, 50, true), (9, 40, false), (10, 50, false), (10, 75, true)];
        var wrong = new List<string>();
        foreach (var (stage, level, isWon) in attempts)
            foreach (var vortex in World.Vortexes.Values)
            {
                // Full keys and a record of this week cleared up to the stage before make exactly
                // this attempt possible, whatever the previous one left.
                var (id, week) = (vortex.uzu_id, Calendar.Week(_player.Now).Number);
                (_player.Player.user.uzu_key, _player.Player.vortexes[id]) = (World.VortexKeys.uzu_key_max,
                    new() { uzu_id = id, last_schedule_id = week, cleared_lv = stage - 1, clear_list = new int[World.LadderOf(vortex).stage_list.Length] });
                // Strength is computed from the characters' initial values, not added to, so level
                // 40 after level 50 really is weaker.
                _player.Strengthen(level);
                var lost = _lost.Count;
                Fight($"vortex {id}/{stage}", _player.Ask($"/uzu/entry?uzid={id}&scid={week}&st={stage}"), done => Accessor.uzuEntry(done, id, week, -1, Stranger, 0, stage));
                _player.Ask("/uzu/result?res=1");
                // Reads as (count unchanged) differs from isWon. If stage 9 is won at level 40,
                // the count is unchanged but isWon is false, and the attempt is noted as wrong.
                if (_lost.Count == lost != isWon)
                    wrong.Add($"{id}/{stage} is {(isWon ? "lost" : "won")} at level {level}");
            }

        Assert.Empty(wrong);
    }

    [Theory]
    [InlineData("beginner", 1)]
    [InlineData("veteran", 4)]
    public void TheRacesAndTheRaidsBossQuestsAreWon(string account, int count)
    {
        Become(account);
        _player.Await(() => NewRaids.RoundOf(_player.Now).DayOf(_player.Now) == NewRaids.MainDay ? this : null);
        LoadTables();
        var race = Speedruns.EventOf(_player.Now).Number;
        foreach (var stage in World.Speedrun.quest_list.Take(count))
        {
            // Each stage has its own rules, so the party is chosen again before its entry is asked
            // for.
            _player.Player.forms[0] = _player.Muster(Strongest(), stage.rules);
            Fight($"race {stage.quest_id}", _player.Ask($"/speedrun/entry?sprunid={race}&qid={stage.quest_id}&hcid={stage.helpers[0].cid}"),
                done => Accessor.speedrunEntry(race, 1, stage.quest_id, 0, stage.helpers[0].cid, done));
            _player.Ask($"/speedrun/result?qid={stage.quest_id}&res=1&bt=1");
        }
        // The last race may have kept strong cards out; the bosses are met without such rules.
        _player.Player.forms[0] = _player.Muster(Strongest());
        foreach (var quest in World.NewRaid.quests.Take(count))
        {
            (_player.Player.newRaid.bells, _player.Player.newRaid.souls) = (quest.bells, quest.souls);
            Fight($"boss {quest.id}", _player.Ask($"/new_raid/single_entry?bid={quest.id}&use=1"),
                done => Accessor.newRaidBossEntry(done, null, -1, Stranger, 0, 1));
        }

        Assert.Empty(_lost);
    }

    public override void Dispose()
    {
        Log.Written -= ForgiveTips;
        // The clock is shared by all tests and would otherwise stay stopped on the player's day.
        DataManager.Clock = TimeProvider.System;
        base.Dispose();
    }

    /// <summary>Their texts come only in bundles.</summary>
    void ForgiveTips(string message, string detail) => Stage.Errors.RemoveAll(static error => error.Contains("Bundle/Tips/"));

    /// <summary>The beginner has just ended the first story; a prepared player takes the strongest that he can afford.</summary>
    void Become(string account)
    {
        // Runs through the main quests on the server alone, for the cards and progress they bring.
        // The day moves on with them, so tables are loaded afterwards.
        if (account == "beginner")
            _ = _player.Play(Wayfarer.Goals.Where(static goal => goal.Quest.IsMain)).Count();
        else
            _player = Wayfarer.As(account);
        _player.Player.forms[0] = _player.Muster(Strongest());
    }

    /// <summary>
    /// Ranks by health times attack, as long because 50,000 * 50,000 already exceeds an int.
    /// Sorting comes before DistinctBy, which keeps the first of each character and so its
    /// strongest copy.
    /// </summary>
    IEnumerable<OwnedCard> Strongest() => _player.Player.card.Where(static card => card.type == 0).OrderByDescending(static card => (long)card.hp * card.atk).DistinctBy(static card => card.id);

    /// <summary>All tables as they are on the player's day. No list of files: the art is the plain one.</summary>
    void LoadTables()
    {
        DataManager.Clock = new StoppedClock(_player.Now);
        // The server's tables are packed with gzip; the client is given their plain text under the
        // paths it asks for.
        foreach (var (name, table) in new DatedTables(World).At(_player.Now))
            Answers["/data/" + name] = new StreamReader(new GZipStream(new MemoryStream(table.Packed), CompressionMode.Decompress)).ReadToEnd();
        (DataManager.file.needFilelistUpdate, DataManager.gameinfo.version) = (false, new() { bundleinfo = _player.Now });
        var tables = new SettingFiles(isNewGame: false);
        // Update2 does its work in steps, and the wait calls it until it reports Done.
        Stage.WaitUntil(() => tables.Update2() == SettingFiles.State2.Done, 10 * Patience);
    }

    void Fight(Wayfarer.Goal goal, string entry) => Fight($"{goal.Quest.quest_id}/{_player.Player.battle!.chapter}", entry, EntryOf(goal));

    /// <summary>The party is on automatic play, and a plain player uses its skills.</summary>
    void Fight(string name, string entry, Action<Action<DP_RESULT>> enter)
    {
        Open(entry, enter);
        AutoCtrlManager.enableAutoCtrl = true;
        // The condition does the playing: each check may tap skills before it looks whether the
        // battle is decided.
        Stage.WaitUntil(static () => UseSkills() is not eBattleSeq.Battle, Seconds, name);
        if (Battle._kBattleResult != eBattleResult.kWin)
            _lost.Add($"{name} in wave {EnemyManager.Get()!.nNowWave + 1}, by {_player.Party}");
    }

    /// <summary>The client learns the player anew, and takes the server's answer to its entry.</summary>
    void Open(string entry, Action<Action<DP_RESULT>> enter)
    {
        // On a slow machine the last battle would come to its report while the player is learnt anew.
        Engine.World.Top.Child(Scenes.Current)?.DestroyNow();
        // The client's clock must match the player's day before it reads anything, as the player
        // may have slept since the last battle.
        DataManager.Clock = new StoppedClock(_player.Now);
        Answers["/user/all_data"] = _player.Tell();
        // Old progress is cleared before the new data arrives, so nothing of the previous battle's
        // state mixes with it.
        DataManager.ClearProgress();
        Finish(Accessor.updateAllData, "the player");
        // The lessons would hold the tutorial's battles.
        DataManager.user.player!.tutorial = Tutorial.Finished;
        // Whichever kind of entry the client makes, it gets this answer, so one method serves
        // quests, tower, war and the rest.
        foreach (var path in new Routes().Paths.Where(static path => path.EndsWith("entry")))
            Answers[path] = entry;
        // Seeded before every entry, so that a battle doesn't depend on how many numbers earlier
        // ones drew.
        Rng.Seed(1);
        Finish(enter, "the entry");
        DataManager.battle.partyIdx = 0;
        Open(DataManager.battle.field_type == 0 ? "Battle" : "Battle6");
    }

    /// <summary>
    /// Returns the entry without making it. The body runs in Finish, after Open has renewed the
    /// player, because the quest's digest and type are read from that data.
    /// </summary>
    static Action<Action<DP_RESULT>> EntryOf(Wayfarer.Goal goal) => done =>
    {
        var id = goal.Quest.quest_id;
        daQuest.SetMainQuestDifficultyPrefs(goal.Level);
        DataManager.clientData.selectedQuestDigest = DataManager.quest.getDigestProgress(id);
        Accessor.questEntry(done, DataManager.quest.getType(id), id, -1, Stranger, 0);
    };

    void Finish(Action<Action<DP_RESULT>> operation, string what)
    {
        DP_RESULT? result = null;
        Stage.Pace = TimeSpan.FromMilliseconds(1);
        // The answer may come during the call or frames later; until then result stays null and
        // the wait goes on. Any answer but OK fails the test.
        operation(answer => result = answer);
        Stage.WaitUntil(() => result is not null, 10 * Patience, what);
        Assert.Equal(DP_RESULT.OK, result);
    }

    static eBattleSeq UseSkills()
    {
        // Taps during the first tenth of each half second: at 1.5 seconds 15 % 5 is 0, at 1.6 it
        // is 1. Several checks within that tenth may each tap.
        if ((int)(Battle.GetBattleTime() * 10) % 5 == 0)
            PlainSkills.Tap();
        return Battle.battleSeq;
    }
}
