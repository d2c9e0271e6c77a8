namespace Veylorn;

/// <summary>One of the bundle files that a screen keeps track of itself.</summary>
public sealed class BundleFileData(string path, string filename)
{
    public readonly string path = path, filename = filename;
    public bool ready;
}
