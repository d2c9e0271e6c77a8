using System.Text.Json.Serialization;

namespace Veylorn.Server;

public sealed partial class GameWorld
{
    public CasinoRules CasinoRules => field ??= PlayOr<CasinoRules>("casino", new());
    public DeckRow[] Decks => field ??= CasinoRows<DeckRow>("high_and_low");
    public TournamentRow[] Tournaments => field ??= CasinoRows<TournamentRow>("casino_race");
    public PrizeRow[] MiniPrizes => field ??= CasinoRows<PrizeRow>("casino_roulette");

    T[] CasinoRows<T>(string key) => CasinoRules.towns.Length > 0 ? Rows<T>("casinoinfo", key) : [];
}

/// <summary>What only the server knows of the casino.</summary>
public sealed class CasinoRules
{
    /// <summary>The quest whose end opens the towns and offers their quests.</summary>
    public int opens_after;
    public PlaceRow[] towns = [];
    public int[] quests = [];

    /// <summary>Points for the gauge: of a bet on a card, of a win on the bonus rung, and of a race.</summary>
    public int card_points, bonus_points, race_points;

    /// <summary>The prizes of a race from which it is cheered more.</summary>
    public int threshold1, threshold2;
    public CourseRow[] courses = [];

    /// <summary>What is said of a runner, by its condition.</summary>
    public string[][] comments = [];
}

public sealed class CourseRow
{
    public int tournament_id, bgm_id;
    public int[] runners = [], grounds = [];
}

public sealed class DeckRow
{
    public int deck_id, entry_fee;
    public int[] rate = [], cards = [];
}

public sealed class TournamentRow
{
    public int tournament_id, start, end, bet_min, bet_max;
    public string tournament_name = "";
}

/// <summary>A sector of a wheel, <see cref="mass"/> slots wide.</summary>
public sealed class PrizeRow
{
    public ItemKind type;
    public int id, val, limited, mass;
    public bool hit;

    public ItemRef Item => new() { type = type, id = id, val = val };
}

/// <summary>The wheels of a time attack. Its times are hundredths of a second.</summary>
public sealed class WheelRows
{
    public int gold_time, silver_time;
    public PrizeRow[] gold = [], silver = [], copper = [];
}

public sealed partial class QuestRow
{
    public WheelRows? casino_reward;
}

public sealed partial class QuestProgress
{
    public int? time_record;

    /// <summary>How often each sector has paid, by wheel.</summary>
    public SortedDictionary<string, int[]>? casino_pay_out;
}

public sealed partial class Player
{
    public int roulettePoints;
    public CardRun? cardRun;
    public Race? race;
}

/// <summary>A run of high and low. Between a won bet and the next deal it holds no cards.</summary>
public sealed class CardRun
{
    public int deck, wins, bonusStage, open, hidden;

    [JsonIgnore] public bool IsDealt => hidden != 0;
}

/// <summary>The player's latest race. It has an order once the bets are taken.</summary>
public sealed class Race
{
    public int id, tournament;
    public int[] strengths = [], odds = [], order = [];
    public long prize;
    public bool isPaid;
}
