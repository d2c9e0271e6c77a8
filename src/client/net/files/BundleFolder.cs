namespace Veylorn;

/// <summary>Where downloaded bundles lie on this device.</summary>
public static class BundleFolder
{
    /// <summary>The file's path; none for names that could lead out of the folder. They come from the server's lists.</summary>
    public static string? PathOf(string dir, string name)
    {
        var file = $"{dir}/{name}";
        var isInside = name.Length > 0 && !Path.IsPathRooted(file) && file.AsSpan().IndexOfAny('\\', ':', '\0') < 0
            && !file.Split('/').Contains("..");
        return isInside ? $"{FileLoader.GetDocumentsPath()}/Bundle/{file}" : null;
    }
}
