/*
 * Remembers the last help time per user id in memory and mirrors it to one file. The constructor
 * loads that file once, and each Use rewrites it whole. Lookups read only memory, so a failed save
 * costs nothing until the next start.
 */
using System.Globalization;
using System.Text;

namespace Veylorn;

/// <summary>
/// When each player last helped, kept on this device as gzip JSON: an object from user ids to times.
/// A damaged file is logged and forgotten.
/// </summary>
public sealed class HelperUseTimes
{
    readonly string _path;
    Dictionary<int, int> _times = [];

    public HelperUseTimes(string path)
    {
        _path = path;
        try
        {
            // A missing file is no error; the table just starts empty. It is assigned only after a
            // complete load, so a damaged file leaves no partial entries.
            if (File.Exists(path))
                _times = Load(path);
        }
        catch (Exception e) when (IsFileProblem(e) || e is InvalidDataException or FormatException or OverflowException)
        {
            DebugUtils.LogError($"The helpers used last are forgotten: {path} {e.Message}");
        }
    }

    public int? this[int uid] => _times.TryGetValue(uid, out var time) ? time : null;

    /// <summary>
    /// Changes memory only; the file keeps the entry until the next Use writes the table.
    /// </summary>
    public void Forget(int uid) => _times.Remove(uid);

    public void Use(int uid, int time)
    {
        _times[uid] = time;
        try
        {
            SafeFile.Write(_path, GZip.Pack(Encoding.UTF8.GetBytes(Json.Serialize(_times))));
        }
        catch (Exception e) when (IsFileProblem(e))
        {
            DebugUtils.LogError($"The helpers used last can't be saved: {e.Message}");
        }
    }

    static bool IsFileProblem(Exception e) => e is IOException or UnauthorizedAccessException;

    static Dictionary<int, int> Load(string path)
    {
        var packed = File.ReadAllBytes(path);
        // An empty file is deleted and read as an empty table, without reaching the unpacking or
        // the error log.
        if (packed.Length == 0)
        {
            File.Delete(path);
            return [];
        }
        if (Json.Deserialize(GZip.Unpack(packed)) is not Dictionary<string, object?> dic)
            throw new InvalidDataException("not a JSON object");
        return dic.ToDictionary(member => Number(member.Key), member => Number(Json.ToConvertString(member.Value)));

        static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    }
}
