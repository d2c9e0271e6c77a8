/*
 * Chooses the nearest opponent within WARRIOR_RADIUS that passes IsLevelWith and isn't reached
 * already, then follows its current position. Contact, arrival or the loss of the target ends the
 * walk.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A party member that fights hand to hand and has no orders steps up to an enemy close by.</summary>
public sealed class bhSaveField(CharaBehavior chara) : bhWalk(chara, eBehaviorMode.SaveField)
{
    CharaBehavior? _atkTarget;

    public override bool CheckEntry()
    {
        if (_chara._isCounterReq || _chara.isParachuting || Touches || _chara._isMoveReq || _chara._enemyTargetSub)
            return false;
        _atkTarget = null;
        // Starts as the limit and shrinks with each find; at equal distances the later unit wins.
        var nearest = Constants.WARRIOR_RADIUS;
        foreach (var unit in Arena.Units(_chara.OtherSide))
            if (IsInPlay(unit) && !unit.isParachuting && _chara.IsLevelWith(unit) && Vector3.Distance(Position, unit.Position) is var distance && distance <= nearest
                && !IsAt(unit.Position))
                (_atkTarget, nearest) = (unit, distance);
        return _atkTarget && Walk();
    }

    public override bool Execute()
    {
        if (Touches)
            return true;
        if (Arena.Lives(_atkTarget))
            return Step(_atkTarget.Position);
        // bhWait checks this time before it sends the unit home.
        _chara.ResetReturnTime();
        return true;
    }
}
