using System.Globalization;
using System.Text.Json;

namespace Veylorn.Engine;

/// <summary>
/// Small values that stay on this machine. The file is written beside and renamed, so it is whole at any
/// moment, and only its owner can read it: the player's identity lies there. A damaged file is kept aside.
/// </summary>
public static class LocalSettings
{
    static readonly Lock Gate = new(), Writing = new();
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
                foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, string?>>(File.ReadAllBytes(path)) ?? [])
                    if (value is not null)
                        Values[key] = value;
            }
            catch (JsonException e)
            {
                Log.Error($"The settings in {path} can't be read and start anew; the old file is kept as {path}.damaged", e.Message);
                File.Move(path, path + ".damaged", overwrite: true);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // The file may be sound and only in use by a scanner or a backup. To go on without it would make a new player.
                throw new InvalidOperationException($"The settings can't be opened; try again in a moment. {e.Message}", e);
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

    /// <summary>Writes what changed, on any thread. The host calls it now and then, and on exit.</summary>
    public static void Save()
    {
        // Whoever reads or sets a value meanwhile doesn't wait for the disk.
        lock (Writing)
        {
            byte[] content;
            string path;
            lock (Gate)
            {
                if (!_changed || _path is null)
                    return;
                (content, path, _changed) = (JsonSerializer.SerializeToUtf8Bytes(Values), _path, false);
            }
            try
            {
                SafeFile.Write(path, content, ownerOnly: true);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                lock (Gate)
                    _changed = true;
                Log.ErrorOnce($"The settings can't be saved to {path}: {e.Message}");
            }
        }
    }
}
