/*
 * Finds the nearest opponent ahead in its lane and the nearest in its column, then changes lanes
 * within the column. A hand-to-hand fighter ahead causes a detour, at most three in a row;
 * otherwise a unit beside it that fights differently draws it into that lane. On arrival Execute
 * calls CheckEntry again, so one run can chain several moves.
 */
namespace Veylorn;

/// <summary>An enemy goes around those who fight hand to hand, and turns on those who don't.</summary>
public sealed class bhMoveWrap(CharaBehavior chara) : bhWalk(chara, eBehaviorMode.MoveWrap)
{
    const int MostDetours = 3;

    int _retryCount;

    public override bool CheckEntry()
    {
        if (!IsReady || _chara._isMoveReq || _chara._state == eCharaState.Attack || Touches)
            return false;
        CharaBehavior? ahead = null, beside = null;
        foreach (var unit in Arena.Units(_chara.OtherSide))
        {
            if (!IsInPlay(unit))
                continue;
            if (unit.GroundZ == _chara.GroundZ && unit.Position.X > Position.X && (ahead is null || unit.Position.X < ahead.Position.X))
                ahead = unit;
            if (unit.GroundX == _chara.GroundX && (beside is null || Across(unit) < Across(beside)))
                beside = unit;
        }
        // With nobody ahead the comparison is false, and no detour is counted.
        if (ahead?._param.battleType == BATTLE_TYPE.SHORT_ATTACK && _retryCount < MostDetours)
        {
            _retryCount++;
            return ChangeTo(GroundManager.GetRandomLine(_chara.GroundZ, 1));
        }
        if (beside is null || beside._param.battleType == BATTLE_TYPE.SHORT_ATTACK)
            return false;
        _retryCount = 0;
        return ChangeTo(beside.GroundZ);
    }

    public override bool Execute()
    {
        if (MustStop)
            return true;
        if (!StepAndSettle(_chara._moveTarget))
            return false;
        // CheckEntry refuses while a move is requested, so the flag must fall first. If it starts
        // a new walk, this behaviour goes on.
        _chara._isMoveReq = false;
        return !CheckEntry();
    }

    public override bool Interrupted()
    {
        _retryCount = 0;
        return base.Interrupted();
    }

    float Across(CharaBehavior unit) => Math.Abs(unit.Position.Z - Position.Z);
    bool ChangeTo(int lane) => WalkTo(GroundManager.GetPos(_chara.GroundX, lane));
}
