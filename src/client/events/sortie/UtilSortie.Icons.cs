namespace Veylorn;

public static partial class UtilSortie
{
    /// <summary>From this bonus on, in percent, the arrow is the large one.</summary>
    public const int SpRateThreshold = 200;

    const int OtherTown = 20;

    static readonly int[] Towns = [501, 502, 503, 1, 2, 3, 4, 5, 6, 7, 8, 9, 17, 11, 12, 13, 14, 15, 17, 20, 21];

    /// <summary>The sign of a character's home.</summary>
    public static string GetPlaceIconFileName(int id) => $"GachaTown_{Towns.ElementAtOrDefault(id - 1) switch { 0 => OtherTown, var town => town }:D3}";
}
