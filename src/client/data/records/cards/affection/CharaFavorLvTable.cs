namespace Veylorn;

/// <summary>How many favor points each level needs.</summary>
public static class CharaFavorLvTable
{
    static readonly int[] Points = Build();

    /// <summary>The highest level whose points are reached; 0 below the first.</summary>
    public static int LevelOf(int points)
    {
        var at = Array.BinarySearch(Points, points);
        return Math.Max(at < 0 ? ~at - 1 : at, 0);
    }

    static int[] Build()
    {
        var points = new int[1000];
        for (var level = 1; level < points.Length; level++)
            points[level] = points[level - 1] + StepTo(level);
        return points;
    }

    static int StepTo(int level) => level switch
    {
        1 => 90,
        <= 10 => 140,
        11 => 120,
        <= 50 => 270,
        <= 100 => 360,
        < 150 => 380,
        _ => 390 + 10 * ((level - 150) / 50),
    };
}
