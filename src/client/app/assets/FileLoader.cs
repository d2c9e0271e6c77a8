namespace Veylorn;

/// <summary>The files that the client writes, all of them in a folder of its own.</summary>
public static class FileLoader
{
    /// <summary>Chosen by the host. Everything in it may be deleted and fetched again.</summary>
    public static string DocumentsPath { get; set; } = Path.Combine(Path.GetTempPath(), "veylorn");

    public static string GetDocumentsPath() => DocumentsPath;

    /// <summary>Bytes in all files of a folder and the folders in it.</summary>
    public static long GetDirectorySize(string directory) =>
        new DirectoryInfo(directory).EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length);
}
