using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Veylorn.Server;

/// <summary>How a node changes what the client holds.</summary>
public enum Proc { Replace, Override, Append, Remove }

/// <summary>The kinds of state that an answer carries.</summary>
public enum NodeType
{
    SecretQuests = 109, StoryBuffs = 110,
    User = 0, Cards = 1, Items = 2, Friends = 3, Places = 4, MainQuests = 5, CharaQuests = 6, OtherQuests = 7,
    Helpers = 8, Offered = 9, OwnedCards = 11, Counters = 12, Presents = 13, Game = 14, UserParam = 19,
    Cover = 17,
    Sortie = 106, Speedrun = 107,
    TotalWar = 28, TotalWarTargets = 29, Tower = 39, TowerHelpers = 42, TowerFriends = 43,
    Deck = 20, Missions = 21, RepeatMissions = 24, Navigation = 31, Medals = 108, ExchangeShop = 36, TowerDeck = 40, UnionPassives = 121, V3MainQuests = 101, WeaponItems = 105,
    V4MainQuests = 123, V4Finished = 124, FavoriteQuests = 125, RuneDraw = 120, Furniture = 126, Layouts = 127, GroupExpansion = 130, GroupRewards = 134,
    OwnHelper = 135, HonorPhrases = 136, HonorPlates = 137,
    RaidBosses = 10, RaidDefeats = 18, NewRaid = 138, NewRaidBosses = 139,
    Roulettes = 22, Casino = 34,
    Affection = 102, AffectionRewards = 111, Home = 122, HomeDeeds = 129, HomeBonus = 133,
    Vortexes = 35, VortexHelpers = 37, VortexFriends = 38,
    Searches = 30, SearchAreas = 131, Students = 32, Teacher = 33,
    FreeDraws = 132, AdvertDraws = 140, AdvertAp = 141,
}

/// <summary>What a request answers: a result, the nodes that change the client's state, and keys of its own.</summary>
public sealed class Answer
{
    /// <summary>Records are named as the client reads them, so they are written as they are.</summary>
    public static readonly JsonSerializerOptions Json = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
    };

    readonly List<object> _body = [];
    readonly Dictionary<string, object> _keys = new() { ["res"] = 0 };

    public Answer() => _keys["body"] = _body;

    /// <summary>A key beside the nodes; null leaves it out.</summary>
    public object? this[string key]
    {
        set
        {
            if (value is not null)
                _keys[key] = value;
        }
    }

    public void Add(NodeType type, Proc proc, object data) => _body.Add(new { type, proc, data });

    public byte[] ToBytes() => JsonSerializer.SerializeToUtf8Bytes(_keys, Json);
}
