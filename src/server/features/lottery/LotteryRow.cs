using System.Text.Json.Nodes;

namespace Veylorn.Server;

public sealed class LotteryRow
{
    public int id;

    /// <summary>The kind by which the client asks for its page; "rare" is a tavern's.</summary>
    public string type = "rare";

    public string name = "", text = "";

    /// <summary>The "gacha" of the places that offer it. A tavern that no row names has the row that names none.</summary>
    public int[] bars = [];

    public LotteryOffer[] offers = [];
    public RarityChance[] chances = [];

    /// <summary>The lists of material cards from which it draws; without any, it draws characters.</summary>
    public string[] materials = [];

    /// <summary>These share half of their rarity's chance.</summary>
    public int[] pickup = [];

    /// <summary>How often it can be drawn in a day; 0 for no limit.</summary>
    public int per_day;

    /// <summary>So many cards drawn here earn a bonus, which buys one of the rarest of <see cref="pickup"/>; 0 for none.</summary>
    public int bonus_every;

    public bool IsFestival => type is "legend" or "event" or "story" or "comeback";
}

/// <summary>So many cards for a price in an item or, without one, in stones.</summary>
public sealed class LotteryOffer
{
    public int item, price, cards = 1;
}

public sealed class RarityChance
{
    public int rarity, weight;
}

public sealed partial class GameWorld
{
    const int FirstHero = 7000, GreetingDrama = 1, LessonDrama = 40;

    public LotteryRow[] Lotteries => field ??= ReadPlay<LotteryRow[]>("lotteries");

    /// <summary>The tavern of each place that has one.</summary>
    public IReadOnlyDictionary<(int Area, int Place), int> Bars => field ??= Read("worldinfo")["place"]!.AsArray().Where(static place => (int?)place!["gacha"] > 0)
        .ToDictionary(static place => ((int)place!["areaId"]!, (int)place["placeId"]!), static place => (int)place!["gacha"]!);

    /// <summary>Everybody who can be met by chance: not the hero, nor those whom a story brings.</summary>
    public CharacterRow[] Drawable => field ??= [.. Characters.Values.Where(row => row is { is_enemy: false, rarity: > 0, cid: < FirstHero }
        && !Quests.Values.Any(quest => quest.IsMain && quest.Reward(0)?.Item is { type: ItemKind.Card } reward && reward.id == row.cid))];

    Dictionary<int, string[]> Greetings => field ??= PlayOr<Dictionary<int, string[]>>("greetings", []);

    /// <summary>What a character says on joining, as the client's drama player reads it; null for one who has nothing to say.
    /// By its id the client knows that a quest of theirs will teach them something.</summary>
    public JsonObject? Greeting(int cid) => Greetings.GetValueOrDefault(cid) is not { } lines || Characters[cid].name is not { } name ? null : new()
    {
        ["dramaID"] = Quests.Values.Any(quest => quest.append_skill?.cid == cid) ? LessonDrama : GreetingDrama,
        ["charaList"] = new JsonArray($"{name},{cid},0"),
        ["opening"] = new JsonArray([$"{name},{cid},jump_in,C,0", .. lines.Select(line => (JsonNode)$"{name},{cid},{line},C,0")]),
    };
}

public sealed partial class Player
{
    /// <summary>For the lotteries with a daily limit: the day of the last draw, and the draws of that day.</summary>
    public SortedDictionary<int, DailyDraws> draws = [];

    /// <summary>For the lotteries with a bonus: the cards drawn there that have not been spent on one.</summary>
    public SortedDictionary<int, int> bonusDraws = [];
}

public sealed record DailyDraws(int day, int count);
