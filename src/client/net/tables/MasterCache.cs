using System.Buffers.Binary;

namespace Veylorn;

/// <summary>
/// The game tables on this device, one file each: two zero bytes (the second is the form of the file), the table's version,
/// then the server's answer as packed JSON.
/// </summary>
static class MasterCache
{
    const int local_file_header_size = 6;
    const byte local_file_version = 0;

    public static string PathOf(string table) => Path.Combine(FileLoader.GetDocumentsPath(), table + ".data5");

    /// <summary>None when there is no sound file of exactly that version.</summary>
    public static Dictionary<string, object?>? Read(string path, int version)
    {
        try
        {
            var file = NativePlugin.ReadBinary(path);
            if (file.Length < local_file_header_size || file[1] != local_file_version || BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(2)) != version)
                return null;
            return Json.Deserialize(GZip.Unpack(file, local_file_header_size)) as Dictionary<string, object?>;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            return null;
        }
    }

    public static void Delete(string path)
    {
        try
        {
            if (File.Exists(path))
                File.Delete(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DebugUtils.LogError($"The game table {path} can't be deleted: {e.Message}");
        }
    }

    /// <summary>Without room on the disk the game goes on; it only has to fetch the table again next time.</summary>
    public static void Write(string path, int version, ReadOnlySpan<byte> json)
    {
        var packed = GZip.Pack(json);
        var file = new byte[local_file_header_size + packed.Length];
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(2), version);
        packed.CopyTo(file, local_file_header_size);
        try
        {
            NativePlugin.WriteBinary(path, file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DebugUtils.LogError($"The game table {path} can't be kept on this device: {e.Message}");
        }
    }
}
