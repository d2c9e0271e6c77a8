/*
 * Faces the unit the other way and moves it against its Forward direction. Execute never reports
 * an end, so the run lasts until something else stops it.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A unit turns and runs off its own end of the field.</summary>
public sealed class exRunAway : baseBehavior
{
    const float Speed = 5, StrideRate = 3;

    public exRunAway(CharaBehavior chara) : base(chara, eBehaviorMode.exRunAway)
    {
        chara.SetState(eCharaState.Walk);
        chara.charaMat?.SetDirection(chara.OtherSide);
        var status = chara._charaStatus;
        status.SetSlow(null, StrideRate, 0, 0, true);
        if (status.isStop)
            status.SetStop(null, 0, 0, true);
        if (status.isMinimum)
            status.SetMinimum(null, 0, 0);
        if (status.isMaximum)
            status.SetMaximum(null, 0, 0);
    }

    public override bool Execute()
    {
        // With a Time.Step of 0.02 this moves the unit 0.1 per call.
        _chara.Position -= Vector3.UnitX * (Speed * Time.Step * _chara.Forward);
        return false;
    }
}
