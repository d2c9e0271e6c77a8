namespace Veylorn.Server;

public sealed class CoverRow
{
    const int RacesInRound = 10, PrologueDays = 1;

    public sealed class Step
    {
        public int points;
        /// <summary>A limited reward comes again after so many more points, so many times in all.</summary>
        public int every, times = 1;
        public ItemRef item = new();
    }

    /// <summary>A kind of weapon that strikes harder in a quest, named as in the game's table.</summary>
    public sealed class Tool
    {
        public int quest_id, weapon_type;
        public decimal rate = 1;
    }

    /// <param name="Left">How often a limited reward can still be had, this time included; 0 for the others.</param>
    public sealed record Goal(int Points, ItemRef Item, int Left);

    /// <summary>That of its book and its dramas.</summary>
    public int id;
    public int area_id, reward_cid;
    public string name = "";
    public bool is_mop_up;
    /// <summary>The enemies that carry a mop-up's points.</summary>
    public int target, rare_target;
    public string[]? info_list;
    /// <summary>Those who know the way. The client marks them.</summary>
    public int[] sp_cards = [];
    /// <summary>The ability that these have in its battles.</summary>
    public int skill;
    /// <summary>The ability of the weapons that bring more points there.</summary>
    public int point_skill;
    public Tool[] tools = [];
    /// <summary>The quests that begin a story. Right after a win the town hides the others of the event's stories.</summary>
    public int[] start_quest = [];
    public Step[] rewards = [];

    public Goal[] Goals => field ??=
    [
        .. rewards.SelectMany(step => Enumerable.Range(0, step.times).Select(i => new Goal(step.points + i * step.every, step.item, step.times > 1 ? step.times - i : 0)))
            .OrderBy(goal => goal.Points),
    ];

    public static Round RoundOf(int now, bool isMopUp) => isMopUp ? Exchange.RoundOf(now) : Exchange.RoundOf(now - Exchange.OpenDays * Calendar.DaySeconds).Next;

    public Round RoundOf(int now) => RoundOf(now, is_mop_up);
    public int MainStart(int now) => RoundOf(now).At(PrologueDays);
    public bool IsPrologue(int now) => now < MainStart(now);

    /// <summary>Under which a player's races are kept.</summary>
    public string Key => $"cover {id}";

    /// <summary>The client shows the opening once for each of these.</summary>
    public int CoverId(int now) => RoundOf(now).Number * RacesInRound + id;
}

public sealed class CoverRace
{
    public int round, total, wins, feverEnd, rush;
    public bool isGreat;

    public bool HasFever(int now) => now < feverEnd;
}

public sealed partial class GameWorld
{
    public CoverRow[] Covers => field ??= PlayOr<CoverRow[]>("covers", []);
}

public sealed partial class Player
{
    public SortedDictionary<int, CoverRace> covers = [];
}
