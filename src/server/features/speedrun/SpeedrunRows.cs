namespace Veylorn.Server;

/// <summary>What the server reads of the row of "speedruninfo".</summary>
public sealed class SpeedrunRow
{
    public sealed class Helper
    {
        public int cid;
    }

    public sealed class Stage
    {
        public int quest_id, bg, stamina;
        /// <summary>In hundredths of a second, as all times here.</summary>
        public int border_time;
        public bool sp_flag;
        public string title = "";
        public ItemRef reward = new();
        public Helper[] helpers = [];
        public EntryLimits.Rule[] rules = [];
    }

    public string title = "";
    public Stage[] quest_list = [];
}

/// <summary>From "play/speedrun". The enemies have the id of their quest.</summary>
public sealed class SpeedrunBattle
{
    public int percent;
    public EnemySet enemies = new();
}

public sealed class SpeedrunState
{
    /// <summary>By the calendar's week, then by quest. Only the latest weeks are kept.</summary>
    public SortedDictionary<int, SortedDictionary<int, int>> times = [];
    /// <summary>By quest: the last event in which its border was beaten, and the last day on which it was entered.</summary>
    public SortedDictionary<int, int> beatenIn = [], enteredOn = [];
    /// <summary>The last week and the last event whose results are paid.</summary>
    public int paidWeek, paidEvent;
}

public sealed partial class GameWorld
{
    public SpeedrunRow Speedrun => field ??= Rows<SpeedrunRow>("speedruninfo", "speed_run_info").FirstOrDefault() ?? new();
    public SpeedrunBattle[] SpeedrunBattles => field ??= PlayOr<SpeedrunBattle[]>("speedrun", []);
}

public sealed partial class Player
{
    public SpeedrunState speedrun = new();
}

public sealed partial class Battle
{
    /// <summary>When a speedrun's battle was entered; 0 for any other.</summary>
    public int speedrunSince;
    public bool wasFree;
}
