using System.Buffers.Binary;

namespace Veylorn.Art;

/// <summary>Keeps finished pictures and sounds on disk. Another version of this library draws them anew.</summary>
sealed class PictureStore
{
    static readonly TimeSpan Unused = TimeSpan.FromDays(2);

    /// <summary>The last of a disk is for what the player does.</summary>
    const long Spared = 256 << 20;

    readonly string? _folder;

    public PictureStore(string? folder)
    {
        if (folder is null)
            return;
        // The compiler derives this id from the code, so changed painters never meet old pictures.
        _folder = Path.Combine(folder, typeof(PictureStore).Module.ModuleVersionId.ToString("N")[..12]);
        Try(() =>
        {
            Directory.CreateDirectory(_folder);
            Directory.SetLastWriteTimeUtc(_folder, DateTime.UtcNow);
        });
        Try(() =>
        {
            foreach (var old in Directory.GetDirectories(folder))
                if (DateTime.UtcNow - Directory.GetLastWriteTimeUtc(old) > Unused)
                    Try(() => Directory.Delete(old, recursive: true));
        });
    }

    public byte[] Get(string group, string name, string version, Func<byte[]> draw)
    {
        if (PathOf(group, name, version) is not { } path)
            return draw();
        if (IsWhole(path))
            return File.ReadAllBytes(path);
        var bytes = draw();
        Try(() =>
        {
            if (new DriveInfo(_folder!).AvailableFreeSpace < Spared)
                return;
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            // Two threads may draw the same picture; neither may see half a file.
            var part = $"{path}.{Environment.ProcessId}.{Environment.CurrentManagedThreadId}";
            File.WriteAllBytes(part, bytes);
            File.Move(part, path, overwrite: true);
        });
        return bytes;
    }

    /// <summary>Where it is kept, or will be.</summary>
    public string? PathOf(string group, string name, string version) => _folder is null ? null : Path.Combine(_folder, Safe(group), Safe(name + version));

    /// <summary>Whether a finished picture or sound lies there. A power cut can leave one that is empty, cut off or full of zeros.</summary>
    public static bool IsWhole(string path)
    {
        const int most = 8;
        if (!File.Exists(path))
            return false;
        using var file = File.OpenHandle(path);
        var length = RandomAccess.GetLength(file);
        Span<byte> head = stackalloc byte[most], tail = stackalloc byte[most];
        if (RandomAccess.Read(file, head, 0) < most || RandomAccess.Read(file, tail, length - most) < most)
            return false;
        return head.StartsWith("RIFF"u8) ? BinaryPrimitives.ReadUInt32LittleEndian(head[4..]) + most == length
            : tail.StartsWith("IEND"u8) || tail.EndsWith((ReadOnlySpan<byte>)[0xFF, 0xD9]);
    }

    /// <summary>A full disk costs time at the next start, and nothing else.</summary>
    static void Try(Action change)
    {
        try
        {
            change();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
        }
    }

    // Names come from outside and must not leave the folder; two that differ only in what is replaced stay apart.
    static string Safe(string name)
    {
        var safe = string.Concat(name.Select(c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-' ? c : '~'));
        return safe == name ? safe : $"{safe}{Chance.Seed(name):x}";
    }
}
