namespace Veylorn.Engine;

/// <summary>Writes files so that whoever reads them finds the old content or the new, never half of it.</summary>
public static class SafeFile
{
    /// <param name="isCopy">The content can be had again, and whoever reads it checks it: the disk may take its time.</param>
    /// <param name="backup">Where the old content stays.</param>
    public static void Write(string path, ReadOnlySpan<byte> content, bool ownerOnly = false, bool isCopy = false, string? backup = null)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder)
            Directory.CreateDirectory(folder);
        var fresh = $"{path}.new{Environment.ProcessId}-{Environment.CurrentManagedThreadId}";
        try
        {
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (ownerOnly && !OperatingSystem.IsWindows())
                options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using (var file = new FileStream(fresh, options))
            {
                file.Write(content);
                file.Flush(flushToDisk: !isCopy);
            }
            if (backup is not null && File.Exists(path))
                File.Replace(fresh, path, backup);
            else
                File.Move(fresh, path, overwrite: true);
        }
        catch
        {
            File.Delete(fresh);
            throw;
        }
    }
}
