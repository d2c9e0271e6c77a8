namespace Veylorn;

/// <summary>A walk to one end of the field that scores the lanes now and then, and keeps to one of the best.</summary>
public abstract class bhChooseLane(CharaBehavior chara, eBehaviorMode mode) : bhWalk(chara, mode)
{
    /// <summary>Scores count in whole tens, and older ones fade to a fifteenth.</summary>
    protected const int Grade = 10, Fading = 15;

    const float LookInterval = 0.3f;

    protected readonly int[] _lineScoreSum = new int[Arena.Rows];

    readonly List<int> _best = new(Arena.Rows), _secondBest = new(Arena.Rows);
    (int X, int Z)? _lookedFrom;
    float _lookedAt;
    int _nowTargetLine = -1;

    /// <summary>The lane at whose end the walk aims.</summary>
    protected int _aim;

    protected static int LaneOf(CharaBehavior unit) => Math.Clamp(unit.GroundZ, 0, Arena.Rows - 1);

    /// <summary>In every new cell, and after a while in the same.</summary>
    protected bool IsTimeToLook()
    {
        var cell = (_chara.GroundX, _chara.GroundZ);
        if (cell == _lookedFrom && Arena.Now - _lookedAt < LookInterval)
            return false;
        (_lookedFrom, _lookedAt) = (cell, Arena.Now);
        return true;
    }

    /// <summary>What it costs to go that far aside.</summary>
    protected int Detour(int lane) => Math.Abs(_chara.GroundZ - lane) / 2 * Grade;

    /// <summary>It stays with its lane for as long as that is among the chosen ones.</summary>
    /// <param name="sign">1 to look for the lowest sums, -1 for the highest.</param>
    /// <param name="secondBest">It takes the lanes that were the best before the last better one turned up.</param>
    protected int ChooseLane(int sign, bool secondBest = false)
    {
        for (var i = 0; i < _lineScoreSum.Length; i++)
            _lineScoreSum[i] = _lineScoreSum[i] / Grade * Grade;
        if (_nowTargetLine < 0)
            _nowTargetLine = LaneOf(_chara);
        _best.Clear();
        _secondBest.Clear();
        var record = sign * _lineScoreSum[_nowTargetLine];
        for (var lane = 0; lane < _lineScoreSum.Length; lane++)
        {
            var sum = sign * _lineScoreSum[lane];
            if (sum < record)
            {
                _secondBest.Clear();
                _secondBest.AddRange(_best);
                _best.Clear();
                record = sum;
            }
            if (sum == record)
                _best.Add(lane);
        }
        var chosen = secondBest ? _secondBest : _best;
        if (chosen.Count > 0 && !chosen.Contains(_nowTargetLine))
            _nowTargetLine = chosen[Rng.Range(0, chosen.Count)];
        return _nowTargetLine;
    }

    /// <returns>Whether it has arrived in that column.</returns>
    protected bool StepAlong(int lane, int column)
    {
        if (Math.Abs(Position.Z - GroundManager.GetPosZ(lane)) <= Constants.POSITION_DIFF_THRES)
            return Step(GroundManager.GetPos(column, _aim));
        return SideStep(GroundManager.GetPos(column, _aim = lane));
    }
}
