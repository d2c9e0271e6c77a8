using System.IO.Compression;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>
/// Spoils one answer in eight, tables included: it is cut, or lacks some keys, or holds gaps or something of another kind. What
/// happens follows from the seed, the path and how often it was asked, so the same road meets the same damage.
/// </summary>
public sealed class DamagedAnswers(int seed)
{
    const int Odds = 8, CutOdds = 6, LossOdds = 3, HaltOdds = 5, MostWounds = 4;

    static readonly JsonSerializerOptions AsSent = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Orders rather than data: they refuse the answer, or ask for a newer client.</summary>
    static readonly string[] Spared = ["res", "aVer"];

    static readonly string[] Strangers = ["null", "null", "7", "0.5", "\"x\"", "true", "[]", "[null,7]", "{}"];

    readonly Dictionary<string, int> _asked = [];

    internal byte[] Spoil(string path, byte[] json)
    {
        var random = new Random(HashOf($"{seed}{path}{Count(path)}"));
        if (random.Next(Odds) != 0)
            return json;
        if (random.Next(CutOdds) == 0)
        {
            Console.Error.WriteLine($"Damage: {path} is cut");
            return json[..random.Next(json.Length)];
        }
        var answer = JsonNode.Parse(Unpack(json))!;
        for (var i = random.Next(MostWounds); i >= 0; i--)
            Wound(answer, random, path);
        return JsonSerializer.SerializeToUtf8Bytes(answer, AsSent);
    }

    int Count(string path)
    {
        lock (_asked)
            return _asked[path] = _asked.GetValueOrDefault(path) + 1;
    }

    /// <summary>A string's own hash differs from one start to the next.</summary>
    static int HashOf(string text) => text.Aggregate(17, static (hash, letter) => unchecked(hash * 16777619 ^ letter));

    /// <summary>Goes down from key to key, each as likely as its neighbours, and spoils the one at which it halts.</summary>
    static void Wound(JsonNode at, Random random, string trail)
    {
        string[] keys = at is JsonArray list ? [.. Enumerable.Range(0, list.Count).Select(static i => $"{i}")] : [.. at.AsObject().Select(static member => member.Key).Except(Spared)];
        if (keys.Length == 0)
            return;
        var key = random.GetItems(keys, 1)[0];
        trail += $"/{key}";
        var inner = at is JsonArray ? at[int.Parse(key)] : at[key];
        if (inner is JsonArray { Count: > 0 } or JsonObject { Count: > 0 } && random.Next(HaltOdds) != 0)
        {
            Wound(inner, random, trail);
            return;
        }
        var stranger = random.GetItems(Strangers, 1)[0];
        if (at is JsonArray items)
            items.Insert(int.Parse(key), JsonNode.Parse(stranger));
        else if (random.Next(LossOdds) != 0)
            at[key] = JsonNode.Parse(stranger);
        else
        {
            at.AsObject().Remove(key);
            stranger = "gone";
        }
        Console.Error.WriteLine($"Damage: {trail} is {stranger}");
    }

    static byte[] Unpack(byte[] json)
    {
        if (json is not [0x1f, 0x8b, ..])
            return json;
        using var packed = new GZipStream(new MemoryStream(json), CompressionMode.Decompress);
        var plain = new MemoryStream();
        packed.CopyTo(plain);
        return plain.ToArray();
    }
}
