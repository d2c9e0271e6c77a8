/*
 * Scores the lanes by crowd, strength, danger and detour, and walks along a low one. Look
 * refreshes the surveys at intervals, Execute adds them up on each call, and ChooseLane and
 * StepAlong of the base class turn the sums into a step. Scores are lower for better lanes.
 */
namespace Veylorn;

/// <summary>An enemy weighs the lanes ahead by their crowd, their strength and their dangers, and slips through the safest.</summary>
public sealed class bhMoveAvoid2(CharaBehavior chara) : bhChooseLane(chara, eBehaviorMode.MoveAvoid2)
{
    const int SmallDanger = 5, GreatDanger = 10, DangerFading = 20, StrongestRank = 30, OtherRank = 20;

    /// <summary>
    /// _crowd and _dangerMap keep a faded trace of earlier surveys; _strength and _danger are built
    /// from zero.
    /// </summary>
    readonly int[] _crowd = new int[Arena.Rows], _strength = new int[Arena.Rows], _danger = new int[Arena.Rows];
    readonly int[,] _dangerMap = new int[Arena.Columns, Arena.Rows];

    /// <summary>One in four is too clever for the obvious way.</summary>
    readonly bool _bSecondSelect = Rng.Range(0, 255) >= 191;

    int _nEIndex;

    public override bool CheckEntry()
    {
        if (!IsReady || Touches)
            return false;
        Look();
        // StepAlong heads for _aim while the unit is already in its lane, so a leftover from an
        // earlier walk would lead it astray.
        _aim = _chara.GroundZ;
        return !IsPastTheEnd && Walk();
    }

    public override bool Execute()
    {
        if (MustStop)
            return true;
        Look();
        // Built anew on each call, because ChooseLane rounds the sums down to tens in place.
        for (var lane = 0; lane < _lineScoreSum.Length; lane++)
            _lineScoreSum[lane] = Detour(lane) + _crowd[lane] + _strength[lane] + _danger[lane];
        return StepAlong(ChooseLane(1, _bSecondSelect), Arena.Columns);
    }

    /// <summary>At all three, then at each in turn.</summary>
    void Look()
    {
        if (!IsTimeToLook())
            return;
        if (_nEIndex is 0 or 1)
            CountCrowd();
        if (_nEIndex is 0 or 2)
            RankStrength();
        if (_nEIndex is 0 or 3)
            MapDanger();
        // Runs 0, 1, 2, 3 and back to 0, so each survey is made twice in four looks.
        _nEIndex = (_nEIndex + 1) % 4;
    }

    /// <summary>
    /// The sign of Forward makes it work in both directions. Units in the same column count as
    /// ahead.
    /// </summary>
    bool IsAhead(CharaBehavior unit) => IsInPlay(unit) && (unit.GroundX - _chara.GroundX) * _chara.Forward >= 0;

    void CountCrowd()
    {
        // Two units leave 20, which fades to 1 before the next count.
        for (var lane = 0; lane < _crowd.Length; lane++)
            _crowd[lane] /= Fading;
        foreach (var unit in Arena.Units(_chara.OtherSide))
            if (IsAhead(unit))
                _crowd[LaneOf(unit)] += Grade;
    }

    /// <summary>By the damage dealt so far. Those who fight hand to hand threaten the lanes beside them, too.</summary>
    void RankStrength()
    {
        Span<(ulong Dealt, int Lane, bool HasMelee)> lanes = stackalloc (ulong, int, bool)[_strength.Length];
        for (var lane = 0; lane < lanes.Length; lane++)
            (lanes[lane], _strength[lane]) = ((0, lane, false), 0);
        foreach (var unit in Arena.Units(_chara.OtherSide))
            if (IsAhead(unit))
            {
                lanes[LaneOf(unit)].Dealt += unit.attackVal;
                lanes[LaneOf(unit)].HasMelee |= unit._param.jobType is JOB_TYPE.WARRIOR or JOB_TYPE.SHIELD;
            }
        // Tuples sort by damage first, so the strongest lane ends up last.
        lanes.Sort();
        var top = lanes.Length - 1;
        // Goes from the strongest down and stops at the first lane without damage, which scores
        // nothing of its own.
        for (int i = top, rank = top; i >= 0 && lanes[i].Dealt > 0; i--)
        {
            // Equal damage shares a rank. With five lanes and damage of 100, 60, 60, 0 and 0 the
            // ranks are 4, 3 and 3, and the scores 4 * 30 = 120, then 60 and 60.
            rank -= i < top && lanes[i].Dealt != lanes[i + 1].Dealt ? 1 : 0;
            var (lane, score) = (lanes[i].Lane, rank * (rank == top ? StrongestRank : OtherRank));
            _strength[lane] += score;
            if (lanes[i].HasMelee && lane > 0)
                _strength[lane - 1] += score / 2;
            if (lanes[i].HasMelee && lane < top)
                _strength[lane + 1] += score / 2;
        }
    }

    void MapDanger()
    {
        // Whole division: a single mark of 10 is gone at the next survey, while 20 leaves 1.
        for (var x = 0; x < Arena.Columns; x++)
            for (var z = 0; z < Arena.Rows; z++)
                _dangerMap[x, z] /= DangerFading;
        foreach (var unit in Arena.Units(_chara.OtherSide))
            if (IsAhead(unit))
                MarkDanger(unit.GroundX, unit.GroundZ, (int)unit.Forward, unit._param.jobType);
        for (var z = 0; z < Arena.Rows; z++)
        {
            _danger[z] = 0;
            // Adds up the cells from the unit's own column to the end it faces. The cast to uint
            // turns -1 into a huge number, so one test covers both ends. Forward must be 1 or -1,
            // or the loop would not advance properly.
            for (var x = _chara.GroundX; (uint)x < Arena.Columns; x += (int)_chara.Forward)
                _danger[z] += _dangerMap[x, z];
        }
    }

    void MarkDanger(int x, int z, int facing, JOB_TYPE job)
    {
        MarkIfNear(x, z, SmallDanger);
        switch (job)
        {
            case JOB_TYPE.ARCHERY or JOB_TYPE.WIZARD:
                // A shooter endangers its whole lane ahead, however far that is from this unit.
                for (var shot = x + facing; (uint)shot < Arena.Columns; shot += facing)
                    _dangerMap[shot, z] += SmallDanger;
                break;
            case JOB_TYPE.HEALER:
                MarkIfNear(x + facing, z, SmallDanger);
                break;
            case JOB_TYPE.WARRIOR or JOB_TYPE.SHIELD:
                MarkIfNear(x + facing, z, GreatDanger);
                MarkIfNear(x, z + 1, GreatDanger);
                MarkIfNear(x, z - 1, GreatDanger);
                break;
        }
    }

    void MarkIfNear(int x, int z, int danger)
    {
        var (along, across) = (Math.Abs(x - _chara.GroundX), Math.Abs(z - _chara.GroundZ));
        // Keeps marks within two cells in the unit's own lane and one cell in the lanes beside it.
        // Cells off the field are dropped here, so callers may pass z - 1 or z + 1 unchecked.
        if ((uint)x < Arena.Columns && (uint)z < Arena.Rows && across <= 1 && along <= (across == 0 ? 2 : 1))
            _dangerMap[x, z] += danger;
    }
}
