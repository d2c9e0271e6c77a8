namespace Veylorn;

/// <summary>How much experience each level needs in all.</summary>
public sealed class ExpTable
{
    public const int MaxLevel = 100;

    /// <summary>Element n is what a card needs for level n + 2; it must have more than that to be there.</summary>
    public int[] _next { get; } = new int[MaxLevel - 1];

    /// <summary>The first level costs <paramref name="first"/>; each cost after it grows by the step of its range.</summary>
    public ExpTable(int first, params ReadOnlySpan<(int LastLevel, int Step)> steps)
    {
        var (cost, total, range) = (first, 0, 0);
        for (var level = 1; level < MaxLevel; level++)
        {
            if (level > 1)
            {
                if (level > steps[range].LastLevel)
                    range++;
                cost += steps[range].Step;
            }
            total += cost;
            _next[level - 1] = total;
        }
    }
}
