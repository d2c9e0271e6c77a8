namespace Veylorn.Art;

/// <summary>Numbers that follow from a name.</summary>
static class Chance
{
    /// <summary>The same on every machine, unlike the runtime's own hash codes.</summary>
    public static int Seed(string name)
    {
        var hash = 2166136261u;
        foreach (var c in name)
            hash = (hash ^ char.ToLowerInvariant(c)) * 16777619;
        hash ^= hash >> 15;
        hash *= 2246822519;
        return (int)((hash ^ hash >> 13) & 0x7FFFFFFF);
    }

    public static T Pick<T>(this Random chance, params ReadOnlySpan<T> from) => from[chance.Next(from.Length)];
}
