using System.Globalization;
using System.Text.Json;

namespace Veylorn.Engine;

/// <summary>
/// Small values that stay on this machine. The file is written beside and renamed, so it is whole at any
/// moment, and only its owner can read it: the player's identity lies there. A damaged file is kept aside.
/// </summary>
public static class LocalSettings
{
    static readonly Lock Gate = new();
    static readonly Dictionary<string, string> Values = [];
    static string? _path;
    static bool _changed;

    /// <summary>Opens the store at that path; without one, as in tests, values live in memory only.</summary>
    public static void Open(string? path)
    {
        lock (Gate)
        {
            Values.Clear();
            (_path, _changed) = (path, false);
            if (path is null || !File.Exists(path))
                return;
            try
            {
                foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(path)) ?? [])
                    Values[key] = value;
            }
            catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
            {
                Log.Error($"The settings in {path} can't be read and start anew; the old file is kept as {path}.damaged", e.Message);
                File.Move(path, path + ".damaged", overwrite: true);
            }
        }
    }

    public static bool Has(string key)
    {
        lock (Gate)
            return Values.ContainsKey(key);
    }

    public static string GetText(string key, string missing = "")
    {
        lock (Gate)
            return Values.GetValueOrDefault(key, missing);
    }

    public static int GetInt(string key, int missing = 0) =>
        int.TryParse(GetText(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) ? value : missing;

    public static float GetFloat(string key, float missing = 0) =>
        float.TryParse(GetText(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : missing;

    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
    public static void Set(string key, float value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string key, string value)
    {
        lock (Gate)
        {
            _changed |= !Values.TryGetValue(key, out var old) || old != value;
            Values[key] = value;
        }
    }

    public static void Delete(string key)
    {
        lock (Gate)
            _changed |= Values.Remove(key);
    }

    public static void DeleteAll()
    {
        lock (Gate)
        {
            _changed |= Values.Count > 0;
            Values.Clear();
        }
    }

    /// <summary>Writes what changed. The host calls it on exit, too.</summary>
    public static void Save()
    {
        lock (Gate)
        {
            if (!_changed || _path is null)
                return;
            try
            {
                SafeFile.Write(_path, JsonSerializer.SerializeToUtf8Bytes(Values), ownerOnly: true);
                _changed = false;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Error($"The settings can't be saved to {_path}: {e.Message}");
            }
        }
    }
}
