namespace Veylorn.Server;

/// <summary>
/// All that the server keeps of one player. The records in it are named like the client's, so that the
/// answer's nodes are these objects themselves. Each feature adds its own fields in its folder. A field has its value
/// from the start, since players that were saved before it was there come without it.
/// </summary>
public sealed partial class Player
{
    public Profile user = new();
    public List<OwnedCard> card = [];
    /// <summary>Counts by item id.</summary>
    public SortedDictionary<int, long> item = [];
    /// <summary>Counts of weapons held as material, by their card's id.</summary>
    public SortedDictionary<int, int> weaponItem = [];
    /// <summary>Every character ever owned.</summary>
    public List<int> ownedCard = [];
    public long lastCard;

    public int nowFormIdx;
    public List<Formation> forms = [];
    public long[] helperMain = [], helperSupporters = [];

    /// <summary>The quests on offer or played, by id.</summary>
    public SortedDictionary<int, QuestProgress> quest = [];
    public SortedSet<int> finished = [];
    /// <summary>The open places of each area.</summary>
    public SortedDictionary<int, SortedSet<int>> places = [];
    public List<int> favoriteQuests = [], playedQuests = [];
    public Battle? battle;

    public List<Present> present = [];
    public long lastPresent;
    public List<int> friends = [], lockedFriends = [], offered = [];
    /// <summary>How often each shop offer was bought.</summary>
    public SortedDictionary<int, int> bought = [];
    public List<EarnedPhrase> phrases = [];
    public List<EarnedPlate> plates = [];

    /// <summary>The time of the latest request that was saved.</summary>
    public int latest;
    /// <summary>The server's day of the last login, how many days had one, and how many of them came one after the other up to it.</summary>
    public int loginDay, loginDays, loginStreak;
    /// <summary>The day on which the tutorial ended.</summary>
    public int arrivalDay;

    /// <summary>What the world has no rows for, in the same places; null for most players.</summary>
    public Player? aside;

    public OwnedCard? Card(long idx) => card.Find(one => one.idx == idx);
    public int CountCharacters() => card.Where(static card => card.type == 0).DistinctBy(static card => card.id).Count();
    public long Count(int itemId) => item.GetValueOrDefault(itemId);
    public bool IsInTutorial => user.tutorial is >= 0 and <= Tutorial.LastStep;

    /// <summary>Days without the player don't count. A prepared account never arrived, and has seen it all.</summary>
    public int DayOfPlaying => IsInTutorial ? 1 : arrivalDay == 0 ? DatedTables.LastDay : Math.Clamp(loginDays, 1, DatedTables.LastDay);
}

public sealed partial class Profile
{
    public string name = "", heroName = "", comment = "請多指教", open_id = "";
    public int favorite = -1;
    public string? birth_year, birth_month;
    public int lv = 1, disp_exp, next_exp;
    public int friendCnt, friendMax;
    public int staminaMax, stmRefillTime, staminaOver;
    public int powerMax, pwrRefillTime;
    public int costMax, cardMax, ringCardMax;
    public int tutorial;
    public int clientFlag, optionFlag;
    public int soulStone, presentCnt, mission;
    public Honor honor = new();
}

/// <summary>The title under a player's name: a plate with three words.</summary>
public sealed class Honor
{
    public HonorPart plate = new() { group = 1, id = 1 };
    public HonorPart top_word = new() { group = 1, id = 1 }, center_word = new() { group = 1, id = 50001 }, tail_word = new() { group = 1, id = 2 };
}

public sealed class HonorPart
{
    public int group, id;
}

/// <summary>A card in the player's box, as the client receives it.</summary>
public sealed partial class OwnedCard
{
    public long idx;
    public int type, id, lv = 1, limit_break;
    public int exp, disp_exp, next_exp;
    /// <summary>What its last battle brought, for the result's screen.</summary>
    public int add_exp;
    public int hp, atk;
    public int[]? skilllv, skillid;
    public int sellPrice;
    public bool locked;
}

/// <summary>A party: card indices of four main and two sub members, a supporter for each, and a hero. -1 is an empty slot.</summary>
public sealed class Formation
{
    public const int MainSlots = 4, MaxForms = 20;

    public long[] main = [-1, -1, -1, -1], sub = [-1, -1], supMain = [-1, -1, -1, -1], supSub = [-1, -1];
    public int hero = -1;

    public IEnumerable<long> Members => main.Concat(sub).Where(idx => idx != -1);
    public IEnumerable<long> Supporters => supMain.Concat(supSub).Where(idx => idx != -1);
}

public sealed partial class QuestProgress
{
    public int id, type;
    /// <summary>Chapters done, and treasures passed on a route.</summary>
    public int stepNow, treasure;
    public int[]? treasure_idx;
    public int wave, continue_count, entry_cnt;
    /// <summary>When the plays of a quest with a limit come back.</summary>
    public int? entry_cnt_valid_time, reset_time;
    public DifficultyProgress? easy, normal, hard;

    public ref DifficultyProgress? At(int difficulty)
    {
        switch (difficulty)
        {
            case 0: return ref easy;
            case 1: return ref normal;
            default: return ref hard;
        }
    }
}

public sealed partial class DifficultyProgress
{
    public bool finished;
    public int win_cnt;
    public int[]? treasure_idx;
}

/// <summary>The battle that the player is in; its result is taken once.</summary>
public sealed partial class Battle
{
    public int quest, chapter, difficulty, stamina, helper;
    public long[] party = [];
    /// <summary>Each cost a stone, or one of the fruits.</summary>
    public int continues, revivalFruits;
}

public sealed class Present
{
    public long idx;
    public string title = "", text = "";
    public ItemRef data = new();
}

public sealed class EarnedPhrase
{
    public int group_id, phrase_id;
}

public sealed class EarnedPlate
{
    public int group_id, plate_id;
}
