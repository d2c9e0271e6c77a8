using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Veylorn.Server;

/// <summary>The sample world: the game's tables as files, and what only the server knows in the folder "play".</summary>
public sealed partial class GameWorld
{
    static readonly JsonSerializerOptions Master = new() { IncludeFields = true };
    static readonly JsonSerializerOptions Play = new() { IncludeFields = true, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    readonly string _folder;

    /// <summary>Changes with any file of the world.</summary>
    public string Version { get; }

    public IReadOnlyDictionary<string, MasterTable> Tables { get; }
    public Constants Constants { get; }
    public IReadOnlyDictionary<int, CharacterRow> Characters { get; }
    public IReadOnlyDictionary<int, MaterialRow> CharaMaterials { get; }
    /// <summary>Everything that is a card and no character, with the list it stands in.</summary>
    public IReadOnlyDictionary<int, (string List, MaterialRow Row)> MaterialCards { get; }
    public IReadOnlyDictionary<int, QuestRow> Quests { get; }
    public IReadOnlyDictionary<int, PhraseRow> Phrases { get; }
    public IReadOnlyDictionary<int, PlateRow> Plates { get; }
    public IReadOnlySet<int> Items { get; }
    public IReadOnlyDictionary<int, string> ItemNames => field ??= Read("itemlist")["itemlist"]!.AsArray().ToDictionary(row => (int)row!["item_id"]!, row => (string?)row!["name"] ?? "");
    public IReadOnlyDictionary<int, WeaponRow> Weapons { get; }
    /// <summary>The pictures behind the scenes of stories.</summary>
    public string[] StoryGrounds { get; }
    /// <summary>The first generation's main quests in the order of the story.</summary>
    public int[] MainStory { get; }
    public ILookup<int, V3RouteRow> V3Routes { get; }
    public V4RouteRow[] V4Routes { get; }
    public LastQuestRow[] V4LastQuests { get; }

    public NewcomerRow Newcomer { get; }
    public LevelRow Levels { get; }
    public ILookup<int, BattleRow> Battles { get; }
    public IReadOnlyDictionary<int, PersonRow> People { get; }
    public OfferRow[] Offers { get; }
    public JsonArray Banners { get; }
    /// <summary>The texts of the web pages by their paths, as in "help/about_party".</summary>
    public IReadOnlyDictionary<string, string> Pages { get; }

    public GameWorld(string folder)
    {
        _folder = folder;
        Tables = Directory.GetFiles(folder, "*.json").ToDictionary(file => Path.GetFileNameWithoutExtension(file)!, file => new MasterTable(File.ReadAllBytes(file)));
        Version = Convert.ToHexStringLower(SHA256.HashData([.. Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal).SelectMany(file => SHA256.HashData(File.ReadAllBytes(file)))]))[..12];
        Constants = Read("const").Deserialize<Constants>(Master)!;
        Characters = Rows<CharacterRow>("charainfo", "charainfo").ToDictionary(row => row.cid);
        CharaMaterials = Rows<MaterialRow>("charainfo", "chararein").ToDictionary(row => row.id);
        MaterialCards = new[] { ("charainfo", "chararein"), ("charainfo", "charalb"), ("weaponlist", "reinforce"), ("weaponlist", "evolve") }
            .SelectMany(list => Rows<MaterialRow>(list.Item1, list.Item2).Select(row => (list.Item2, row))).ToDictionary(card => card.row.id);
        Quests = Read("questdigest")["questdigest"]!.AsArray().SelectMany(ReadQuests).ToDictionary(row => row.quest_id);
        var honor = Read("honor")["info_list"]!;
        Phrases = honor["phrase_list"].Deserialize<PhraseRow[]>(Master)!.ToDictionary(row => row.phrase_id);
        Plates = honor["plate_list"].Deserialize<PlateRow[]>(Master)!.ToDictionary(row => row.plate_id);
        Items = Read("itemlist")["itemlist"]!.AsArray().Select(row => (int)row!["item_id"]!).ToHashSet();
        Weapons = Rows<WeaponRow>("weaponlist", "weaponlist").ToDictionary(row => row.id);
        MainStory = [.. Rows<StoryRow>("episodeinfo", "episodeinfo").Where(story => story.type == QuestRow.Main)
            .SelectMany(story => story.episode).SelectMany(episode => episode.quest)];
        V3Routes = Rows<V3RouteRow>("questroute", "quest_route").ToLookup(row => row.quest_id);
        V4Routes = Rows<V4RouteRow>("v4_questroute", "v4_quest_route");
        V4LastQuests = Rows<LastQuestRow>("questdigest", "v4_last_quest_ids");

        Newcomer = ReadPlay<NewcomerRow>("newcomer");
        Levels = ReadPlay<LevelRow>("levels");
        Battles = ReadPlay<BattleRow[]>("battles").ToLookup(row => row.quest);
        People = ReadPlay<PersonRow[]>("people").ToDictionary(row => row.uid);
        Offers = ReadPlay<OfferRow[]>("shop");
        Banners = ReadPlay<JsonArray>("banners");
        Pages = ReadTexts(Path.Combine(folder, "pages"), "*.html");
        StoryGrounds = [.. Battles.SelectMany(rows => rows).SelectMany(row => Drama(row) is { } drama ? Lines(drama) : [])
            .Select(line => line.Split(',')).Where(fields => fields[0] is "bg" or "bg_front").Select(fields => fields[2]).Distinct()];
    }

    public BattleRow? Battle(int quest, int chapter) =>
        Battles[quest].FirstOrDefault(row => row.chapter == chapter) ?? Battles[quest].FirstOrDefault();

    /// <summary>The pictures of those who show a mood or look to the right in a drama: "name,picture,0_character" in its cast.</summary>
    public IEnumerable<string> StoryMoods => ReadTexts(Path.Combine(_folder, "play", "drama"), "*.json").Keys
        .SelectMany(drama => ReadDrama(drama)["charaList"]!.AsArray()).Select(entry => ((string)entry!).Split(','))
        .Where(entry => entry[2].Contains('_')).Select(entry => entry[1]).Distinct();

    /// <summary>The scenes of a chapter, as the client's drama player reads them; null when it has none.</summary>
    public JsonObject? Drama(BattleRow? chapter) =>
        chapter?.drama is { } name ? ReadDrama(name) : null;

    JsonObject ReadDrama(string name) => Staging.Face(ReadPlay<JsonObject>(Path.Combine("drama", name)));

    /// <summary>Every line of a drama's scenes.</summary>
    public static IEnumerable<string> Lines(JsonObject drama) => drama.Where(part => part.Key != "charaList").SelectMany(part => part.Value!.AsArray())
        .SelectMany(line => line is JsonArray scene ? scene.ToArray() : [line]).Select(line => (string)line!);

    /// <summary>A text of the folder "texts", which reaches the client in a bundle.</summary>
    public string Text(string name) => File.ReadAllText(Path.Combine(_folder, "play", "texts", name + ".json"));

    /// <summary>The templates that travel in bundles, by "Folder/name": the files below "play/templates".</summary>
    public IReadOnlyDictionary<string, string> Templates => field ??= ReadTexts(Path.Combine(_folder, "play", "templates"), "*.xml")
        .Select(file => (Path: file.Key, Text: file.Value)).Concat(Feature.All.SelectMany(feature => feature.Templates(this))).DistinctBy(template => template.Path).ToDictionary();

    static Dictionary<string, string> ReadTexts(string folder, string pattern) => !Directory.Exists(folder) ? []
        : Directory.GetFiles(folder, pattern, SearchOption.AllDirectories).ToDictionary(
            file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'), File.ReadAllText);

    static IEnumerable<QuestRow> ReadQuests(JsonNode? list, int type)
    {
        foreach (var row in list.Deserialize<QuestRow[]>(Master)!)
        {
            row.Type = type;
            yield return row;
        }
    }

    public PreparedAccount Prepared(string name) => File.Exists(PlayFile("accounts/" + name)) ? ReadPlay<PreparedAccount>("accounts/" + name)
        : throw new ArgumentException($"No account is prepared as \"{name}\"; there are {string.Join(", ", Directory.GetFiles(PlayFolder("accounts")).Select(Path.GetFileNameWithoutExtension).Order())}");

    /// <summary>A table as its file has it; empty in a world without it.</summary>
    public JsonNode Read(string table) => Path.Combine(_folder, table + ".json") is var file && File.Exists(file) ? Open(file, static bytes => JsonNode.Parse(bytes)!) : new JsonObject();

    T[] Rows<T>(string table, string key) => Read(table)[key].Deserialize<T[]>(Master) ?? [];

    /// <summary>A file of "play" that a world may do without, such as a test's.</summary>
    T PlayOr<T>(string name, T none) => File.Exists(PlayFile(name)) ? ReadPlay<T>(name) : none;

    string PlayFile(string name) => PlayFolder(name + ".json");
    string PlayFolder(string name) => Path.Combine(_folder, "play", name);

    T ReadPlay<T>(string name) => Open(PlayFile(name), static bytes => JsonSerializer.Deserialize<T>(bytes, Play)!);

    /// <summary>Whoever writes these files makes slips, and wants to know in which one.</summary>
    T Open<T>(string file, Func<byte[], T> read)
    {
        try
        {
            return read(File.ReadAllBytes(file));
        }
        catch (JsonException e)
        {
            throw new InvalidDataException($"src/server/world/{Path.GetRelativePath(_folder, file)}, line {e.LineNumber + 1}: {e.Message}", e);
        }
    }
}
