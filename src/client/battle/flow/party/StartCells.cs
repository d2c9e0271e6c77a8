namespace Veylorn;

/// <summary>Shares out the party's cells: fighters in front, healers in the middle, the others behind.</summary>
public sealed class StartCells(int frontLine, int lanes)
{
    // For the front, the middle and the back: columns behind the front line, and lanes.
    static readonly (int X, int Z)[][] ThreeLanes =
    [
        [(0, 1), (0, 2), (0, 0), (1, 1), (1, 2), (1, 0), (2, 1)],
        [(1, 1), (1, 0), (1, 2), (0, 0), (0, 2), (0, 1), (2, 1)],
        [(2, 1), (2, 0), (2, 2), (1, 1), (1, 0), (1, 2), (0, 1)],
    ];

    static readonly (int X, int Z)[][] FiveLanes =
    [
        [(0, 2), (0, 3), (0, 1), (0, 4), (0, 0), (1, 4), (1, 0)],
        [(1, 2), (1, 1), (1, 3), (1, 0), (1, 4), (2, 0), (2, 4)],
        [(2, 2), (2, 1), (2, 3), (2, 0), (2, 4), (1, 0), (1, 4)],
    ];

    readonly HashSet<(int X, int Z)> _taken = [];

    /// <param name="actionFlags">The character's own wish, which counts before its job's.</param>
    public (int X, int Z) GetGenerateStartPos(JOB_TYPE job, long actionFlags)
    {
        const int Front = 0, Middle = 1, Back = 2;
        var row = actionFlags.Has(ACTION_FLAG.POS_BACK) ? Back
            : actionFlags.Has(ACTION_FLAG.POS_MID) ? Middle
            : actionFlags.Has(ACTION_FLAG.POS_FRONT) ? Front
            : job is JOB_TYPE.WARRIOR or JOB_TYPE.SHIELD ? Front : job == JOB_TYPE.HEALER ? Middle : Back;
        var lists = lanes == 3 ? ThreeLanes : FiveLanes;
        // A quest's own party may be larger than any list.
        var cell = lists[row].Concat(lists.SelectMany(static list => list)).FirstOrDefault(free => !_taken.Contains(free), lists[row][^1]);
        _taken.Add(cell);
        return (frontLine + cell.X, cell.Z);
    }
}
