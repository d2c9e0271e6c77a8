using Veylorn.Engine;
using Veylorn.Server;

namespace Veylorn.Desktop;

/// <summary>A new player's first seven evenings, an hour each, by the server's rules and with every battle fought: what there is to do, and who wins it.</summary>
sealed class FirstWeek : IDisposable
{
    /// <summary>A Monday, at eight in the evening.</summary>
    const int FirstEvening = 1_767_582_000 + 8 * Calendar.Hour;
    const int Days = 7, Evening = Calendar.Hour, TriesADay = 2, LevelsPerFive = 8, Scarce = 20;
    /// <summary>Seconds beside the fight: the way to it and its results, and a story's scenes.</summary>
    const int Way = 35, Scenes = 60;

    readonly BattleHost _host = new();
    readonly Newcomer _newcomer;
    int _evening;
    /// <summary>Today's defeats.</summary>
    readonly Dictionary<Goal, int> _lost = [];

    FirstWeek(string habits) => _newcomer = new(_host.Server, habits);

    GameWorld World => _host.Server.World;
    Player Player => _host.Server.Player;

    /// <summary>A quest at one of its difficulties, and the number that the lists show for it.</summary>
    sealed record Goal(QuestRow Quest, int Level)
    {
        public int Difficulty => Quest.IsV3Main ? Quest.difficulty_list[Level] : Quest.difficulty;
        public bool IsStory => Quest.Type == QuestRow.Main && Level == 0;
    }

    /// <summary>One battle of an evening.</summary>
    sealed record Played(bool IsNew, bool HadBox, bool IsWon);

    public static void Start(Arguments arguments)
    {
        if (arguments["--week"] is not { } habits || !Newcomer.Habits.Contains(habits))
            throw new ArgumentException("Say how the newcomer plays: --week " + string.Join(" or --week ", Newcomer.Habits));
        using var week = new FirstWeek(habits);
        week._host.Server.BeginAnew(FirstEvening, new(arguments.Number("--seed", 1)));
        for (var day = 0; day < Days; day++)
            week.Spend(FirstEvening + day * Calendar.DaySeconds);
    }

    void Spend(int evening)
    {
        _evening = evening;
        _host.Server.LogIn(evening);
        _lost.Clear();
        var (played, rank, spent) = (new List<Played>(), Player.user.lv, 0);
        while (spent < Evening)
        {
            _newcomer.Prepare();
            if (Choose() is not var (goal, isNew))
                break;
            var hasBox = HasBox(goal);
            var (isWon, seconds) = Fight(goal);
            spent += (int)seconds + Way + (isNew && (goal.IsStory || goal.Quest.IsTold) ? Scenes : 0);
            _host.Server.Pass(evening + spent);
            played.Add(new(isNew, hasBox, isWon));
            if (!isWon)
                _lost[goal] = _lost.GetValueOrDefault(goal) + 1;
            Console.WriteLine($"  {(isWon ? "won " : "LOST")} {goal.Difficulty,2} {(isNew ? ' ' : hasBox ? '+' : '=')} {goal.Quest.quest_id}/{goal.Level} {goal.Quest.name} {seconds:0} s, {_newcomer.Party}, as strong as level {_newcomer.Level}, rank {Player.user.lv}, {_newcomer.ActionPoints} AP");
        }
        Console.WriteLine($"day {Calendar.Weekday(evening) + 1}: {played.Count} battles, {played.Count(static one => one.IsWon)} won, {played.Count(static one => one.IsNew)} of something new, "
            + $"{played.Count(static one => one is { IsNew: false, HadBox: true })} for another box, {spent / 60} min; as strong as level {_newcomer.Level}, rank {rank} to {Player.user.lv}, {_newcomer.ActionPoints} of {Player.user.staminaMax} AP left; "
            + $"open and never won: {string.Join(' ', Open().Select(static goal => goal.Difficulty).Order())}");
    }

    IEnumerable<Goal> Goals => World.Quests.Values.SelectMany(static quest => Enumerable.Range(0, quest.IsV3Main ? quest.difficulty_list.Length : 1).Select(level => new Goal(quest, level)));

    IEnumerable<Goal> Open() => Goals.Where(goal => !IsDone(goal) && Quests.IsPlayable(World, Player, goal.Quest, _host.Server.Now));

    bool IsDone(Goal goal) => goal.Quest.quest_id == World.Newcomer.tutorial_quest
        || (goal.Quest.IsV3Main ? Player.quest.GetValueOrDefault(goal.Quest.quest_id)?.At(goal.Level)?.finished == true : Player.finished.Contains(goal.Quest.quest_id));

    /// <summary>Each win opens one of a quest's boxes, until all are.</summary>
    bool HasBox(Goal goal)
    {
        var progress = Player.quest.GetValueOrDefault(goal.Quest.quest_id);
        var opened = goal.Quest.IsV3Main ? progress?.At(goal.Level)?.treasure_idx : progress?.treasure_idx;
        return (goal.Quest.Treasures(goal.Level)?.Length ?? 0) > (opened?.Length ?? 0);
    }

    /// <summary>
    /// The stories first, then what was never won and looks easy enough; else what makes the party stronger, where boxes are left before all others.
    /// The drill fills the AP up, so it comes when they run out.
    /// </summary>
    (Goal Goal, bool IsNew)? Choose()
    {
        var open = Open().Where(goal => _lost.GetValueOrDefault(goal) < TriesADay && (goal.IsStory || goal.Difficulty * LevelsPerFive / 5 <= _newcomer.Level))
            .OrderBy(static goal => !goal.IsStory).ThenBy(static goal => goal.Difficulty);
        var known = Goals.Where(goal => goal is { IsStory: false, Quest.IsTold: false } && IsDone(goal) && Quests.IsPlayable(World, Player, goal.Quest, _host.Server.Now))
            .Where(goal => !_lost.ContainsKey(goal)).OrderByDescending(HasBox).ThenByDescending(static goal => goal.Difficulty).ToArray();
        if (_newcomer.ActionPoints < Scarce && Array.Find(known, goal => goal.Quest.entry_limit_cnt > 0 && CanPay(goal)) is { } daily)
            return (daily, false);
        return open.FirstOrDefault(CanPay) is { } next ? (next, true) : Array.Find(known, CanPay) is { } again ? (again, false) : null;
    }

    bool CanPay(Goal goal) => _newcomer.CanEnter($"/quest/entry?type={goal.Quest.Type}&qid={goal.Quest.quest_id}&lv={goal.Level}&ds=1", goal.Quest.entry_limited.FirstOrDefault()?.rules ?? []);

    (bool IsWon, float Seconds) Fight(Goal goal)
    {
        var (server, id) = (_host.Server, goal.Quest.quest_id);
        if (_host.Enter(goal.Quest, goal.Level, _evening) is not DP_RESULT.OK and var refusal)
            throw new StageException($"{id} is refused: {refusal}");
        var (isWon, seconds) = _host.PlayOut(seed: id, _newcomer.UsesSkills);
        server.Ask($"/quest/result?qid={id}&res={(isWon ? 1 : 0)}&time={seconds:0.0}");
        foreach (var _ in isWon ? goal.Quest.route_treasure : [])
            server.Ask($"/quest/treasure?qid={id}");
        return (isWon, seconds);
    }

    public void Dispose() => _host.Dispose();
}
