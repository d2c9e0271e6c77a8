namespace Veylorn.Engine;

/// <summary>The numbers behind the layers' names. A name gets its number when it is first used.</summary>
public static class Layers
{
    public const int Default = 0;
    /// <summary>Rays pass through it unless they ask for it.</summary>
    public const int IgnoreRays = 2;
    /// <summary>For what stands above all scenes: only a camera that is told to sees it.</summary>
    public const int SystemWindow = 3;

    const int FirstFree = 10;

    static readonly List<string> Named = [];

    public static int Of(string name)
    {
        if (int.TryParse(name, out var number))
            return number;
        if (name == "Default")
            return Default;
        if (name == nameof(SystemWindow))
            return SystemWindow;
        var at = Named.IndexOf(name);
        if (at < 0)
        {
            at = Named.Count;
            Named.Add(name);
        }
        return FirstFree + at;
    }

    /// <summary>The bits of several layers, for a camera or a ray.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
            mask |= 1 << Of(name);
        return mask;
    }
}
