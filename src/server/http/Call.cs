using System.Globalization;
using System.Text.Json;
using Microsoft.Extensions.Primitives;

namespace Veylorn.Server;

/// <summary>One request of a logged-in player: what was asked, who asks, and the answer in the making.</summary>
public sealed class Call(GameWorld world, int uid, Player player, int now, Func<string, StringValues> fields, Random random)
{
    public GameWorld World => world;
    public int Uid => uid;
    public Player Player => player;
    /// <summary>The server's time in seconds since 1970.</summary>
    public int Now => now;
    /// <summary>Every draw comes from here, so that a script can set the seed. Not for paths that only read.</summary>
    public Random Random => random;

    /// <summary>What a request that changes the player asked for; empty for a login.</summary>
    public string Path { get; init; } = "";

    /// <summary>How often the request did what its path is for; missions count it.</summary>
    public int Times { get; set; } = 1;

    public Answer Answer { get; } = new();

    /// <summary>A field of the query or the form; null when it was not sent.</summary>
    public string? Text(string name) => fields(name) is { Count: > 0 } values ? values[0] : null;

    public int Int(string name, int absent = 0) =>
        Text(name) is not { } text ? absent
        : int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number
        : throw new Refusal(Result.WrongFormat);

    /// <summary>Every value of a field that may come several times, in order.</summary>
    public long[] All(string name) => [.. fields(name).Select(text =>
        long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : throw new Refusal(Result.WrongFormat))];

    /// <summary>A field that holds JSON.</summary>
    public T Json<T>(string name)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(Text(name) ?? "", Veylorn.Server.Answer.Json) ?? throw new Refusal(Result.WrongFormat);
        }
        catch (JsonException)
        {
            throw new Refusal(Result.WrongFormat);
        }
    }

    public void Require(bool isMet, Result otherwise)
    {
        if (!isMet)
            throw new Refusal(otherwise);
    }
}
