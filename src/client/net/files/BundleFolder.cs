namespace Veylorn;

/// <summary>Where downloaded bundles lie on this device.</summary>
public static class BundleFolder
{
    /// <summary>The file's path; none for names that could lead out of the folder.</summary>
    public static string? PathOf(string dir, string name) =>
        name.Length > 0 && IsInside($"{dir}/{name}") ? $"{FileLoader.GetDocumentsPath()}/Bundle/{dir}/{name}" : null;

    /// <summary>Names come from the server's lists and become paths here, so none may lead out of the folder.</summary>
    public static bool IsInside(string file) =>
        !Path.IsPathRooted(file) && file.AsSpan().IndexOfAny('\\', ':', '\0') < 0 && !file.Split('/').Contains("..");
}
