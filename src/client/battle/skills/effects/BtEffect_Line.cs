using System.Numerics;

namespace Veylorn;

/// <summary>An area that supports or heals those in it, and takes its supports back when it ends.</summary>
public sealed class BtEffect_Line : BtEffect_Area
{
    readonly List<BtEffect_LineExecBase> _execBaseList = [];
    eCharaType _targetType;
    int _jobFlag;
    float _fSupportGapTime;
    Vector3? _fiexdPosition;

    /// <param name="buf_time">Seconds until the first of the actions that come every second; none at 0.</param>
    public void Initialize(AreaCode area, float max_time, float gap_time, CharaBehavior attacker, eCharaType targetType, int jobFlag, float buf_time,
        string crystal, string extra, EffectColor color)
    {
        (_targetType, _jobFlag, _fSupportGapTime) = (targetType, jobFlag, buf_time);
        Begin(area, max_time, gap_time, attacker, color, crystal, extra);
    }

    public void SetFiexdPosition(Vector3 pos) => _fiexdPosition = pos;

    public void AddExecBase(BtEffect_LineExecBase execBase) => _execBaseList.Add(execBase);

    protected override void OnExec()
    {
        var inside = Inside(_targetType).OfJobs(_jobFlag);
        foreach (var action in _execBaseList)
            action.OnExec(inside);
    }

    protected override void PassTime(float seconds)
    {
        if (_fSupportGapTime <= 0)
            return;
        _fSupportGapTime -= seconds;
        if (_fSupportGapTime > 0)
            return;
        _fSupportGapTime = 1;
        var inside = Inside(_targetType).OfJobs(_jobFlag);
        foreach (var action in _execBaseList)
            action.OnExecSub(inside);
    }

    protected override void OnFrame()
    {
        // First, since its bearer has moved in the steps of this frame.
        if (_fiexdPosition is { } pinned)
            Object.Position = pinned;
        base.OnFrame();
    }

    protected override void OnDestroy()
    {
        foreach (var action in _execBaseList)
            action.OnEnd(Arena.Present(_targetType).OfJobs(_jobFlag));
    }
}
