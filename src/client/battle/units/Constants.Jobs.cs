namespace Veylorn;

public static partial class Constants
{
    /// <summary>The order of jobs in lists of friends, by <see cref="JOB_TYPE"/>.</summary>
    public static readonly int[] JobSortPriority = [0, 2, 3, 4, 1, 99];
}
