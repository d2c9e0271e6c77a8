namespace Veylorn;

/// <summary>The files that the client writes, all of them in a folder of its own.</summary>
public static partial class FileLoader
{
    [Unbuilt("the folder that the host chooses")]
    public static string GetDocumentsPath() => Path.Combine(Path.GetTempPath(), "veylorn");
}
