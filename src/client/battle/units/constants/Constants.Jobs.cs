namespace Veylorn;

public static partial class Constants
{
    /// <summary>The five jobs that have a colour of mana.</summary>
    public const int sJobFlagAllManaJob = 31;

    /// <summary>The order of jobs in lists of friends, by <see cref="JOB_TYPE"/>.</summary>
    public static readonly int[] JobSortPriority = [0, 2, 3, 4, 1, 99];

    static readonly ELEMENT_TYPE[] JobColours = [ELEMENT_TYPE.RED, ELEMENT_TYPE.YELLOW, ELEMENT_TYPE.PURPLE, ELEMENT_TYPE.GREEN, ELEMENT_TYPE.BLUE];

    public static ELEMENT_TYPE GetJobMana(JOB_TYPE job) => (uint)job < JobColours.Length ? JobColours[(int)job] : ELEMENT_TYPE.BLUE;

    public static ELEMENT_TYPE_FLAG ConvJobTypeToElementFlag(JOB_TYPE job) =>
        (uint)job < JobColours.Length ? (ELEMENT_TYPE_FLAG)(1 << (int)JobColours[(int)job]) : ELEMENT_TYPE_FLAG.RED;

    public static ELEMENT_TYPE_FLAG ConvJobFlagToElementFlag(int jobFlag)
    {
        var colours = default(ELEMENT_TYPE_FLAG);
        for (var job = JOB_TYPE.WARRIOR; job <= JOB_TYPE.SHIELD; job++)
            if (jobFlag.Has(job))
                colours |= ConvJobTypeToElementFlag(job);
        return colours;
    }

    /// <returns>The part of the buffer that was written; five places always suffice.</returns>
    public static Span<ELEMENT_TYPE> ConvJobFlagToElementArray(Span<ELEMENT_TYPE> buffer, int jobFlag)
    {
        var colours = buffer[..int.PopCount(jobFlag & sJobFlagAllManaJob)];
        var count = 0;
        for (var job = JOB_TYPE.WARRIOR; job <= JOB_TYPE.SHIELD; job++)
            if (jobFlag.Has(job))
                colours[count++] = GetJobMana(job);
        return colours;
    }
}
