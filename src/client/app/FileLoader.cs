namespace Veylorn;

/// <summary>The files that the client writes, all of them in a folder of its own.</summary>
public static partial class FileLoader
{
    /// <summary>The host chooses it. Nothing else may lie there: the title deletes by file ending.</summary>
    public static string DocumentsPath { get; set; } = Path.Combine(Path.GetTempPath(), "veylorn");

    public static string GetDocumentsPath() => DocumentsPath;
}
