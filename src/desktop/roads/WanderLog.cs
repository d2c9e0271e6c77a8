using System.Text.Json;

namespace Veylorn.Desktop;

/// <summary>What a wanderer carries from one start of the game to the next.</summary>
sealed class WanderLog
{
    public List<string> Road { get; init; } = [];
    public Dictionary<string, int> Tries { get; init; } = [];
    public SortedSet<string> Scenes { get; init; } = [];
    public HashSet<string> Templates { get; init; } = [];

    /// <summary>Megabytes at the beginning and the end of each leg.</summary>
    public List<double[]> Memory { get; init; } = [];

    public static WanderLog Read(string data) => File.Exists(FileIn(data)) ? JsonSerializer.Deserialize<WanderLog>(File.ReadAllBytes(FileIn(data)))! : new();

    public void Write(string data) => File.WriteAllBytes(FileIn(data), JsonSerializer.SerializeToUtf8Bytes(this));

    static string FileIn(string data) => Path.Combine(data, "wander.json");
}
