using System.Globalization;
using System.Text.Json;

namespace Veylorn.Engine;

/// <summary>
/// Small values that stay on this machine. The file is written beside and renamed, so it is whole at any
/// moment, and only its owner can read it: the player's identity lies there. In place of a damaged file, which is kept
/// aside, the one before it comes back.
/// </summary>
public static class LocalSettings
{
    static readonly Lock Gate = new(), Writing = new();
    static readonly Dictionary<string, string> Values = [];
    const string Backup = ".backup", Damaged = ".damaged";

    static string? _path;
    static bool _changed;

    /// <summary>The last attempt to save has failed, and the player would lose what is only here.</summary>
    public static bool IsUnsaved { get; private set; }

    /// <summary>The file was damaged, and there is none before it: this machine no longer knows who played here.</summary>
    public static bool AreLost { get; private set; }

    /// <summary>Opens the store at that path; without one, as in tests, values live in memory only.</summary>
    public static void Open(string? path)
    {
        lock (Gate)
        {
            Values.Clear();
            (_path, _changed, IsUnsaved, AreLost) = (path, false, false, false);
            if (path is null || Read(path))
                return;
            var isDamaged = File.Exists(path);
            if (isDamaged)
                File.Move(path, path + Damaged, overwrite: true);
            // Also when there is no file at all: a new player would be made in place of the old one.
            _changed = Read(path + Backup);
            AreLost = isDamaged && !_changed;
            if (isDamaged || _changed)
                Log.Error($"The settings in {path} can't be read and {(_changed ? "are back as they were before the last change" : "start anew")}"
                    + (isDamaged ? $"; the old file is kept as {path}{Damaged}" : ""));
        }
    }

    /// <returns>False when the file is missing or damaged.</returns>
    static bool Read(string path)
    {
        try
        {
            if (!File.Exists(path) || JsonSerializer.Deserialize<Dictionary<string, string?>>(File.ReadAllBytes(path)) is not { } values)
                return false;
            foreach (var (key, value) in values)
                if (value is not null)
                    Values[key] = value;
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The file may be sound and only in use by a scanner or a backup. To go on without it would make a new player.
            throw new InvalidOperationException($"The settings can't be opened; try again in a moment. {e.Message}", e);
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
                SafeFile.Write(path, content, ownerOnly: true, backup: path + Backup);
                IsUnsaved = false;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                lock (Gate)
                    _changed = IsUnsaved = true;
                Log.ErrorOnce($"The settings can't be saved to {path}: {e.Message}");
            }
        }
    }
}
