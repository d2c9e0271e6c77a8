using System.Collections.Concurrent;

namespace Veylorn.Engine;

/// <summary>What the device remembers between two runs: small numbers and texts by name.</summary>
public static class Settings
{
    static readonly ConcurrentDictionary<string, object> Values = new();

    public static bool Has(string key) => Values.ContainsKey(key);

    public static int GetInt(string key, int missing = 0) => Get(key, missing);
    public static float GetFloat(string key, float missing = 0) => Get(key, missing);
    public static string GetString(string key, string missing = "") => Get(key, missing);

    public static void SetInt(string key, int value) => Values[key] = value;
    public static void SetFloat(string key, float value) => Values[key] = value;
    public static void SetString(string key, string value) => Values[key] = value;

    public static void Delete(string key) => Values.TryRemove(key, out _);

    /// <summary>Writes at once what the end of the program would write anyway.</summary>
    [Unbuilt("the file behind the settings")]
    public static void Save() => Log.Unbuilt();

    /// <summary>A value of another kind counts as missing.</summary>
    static T Get<T>(string key, T missing) => Values.TryGetValue(key, out var value) && value is T found ? found : missing;
}
