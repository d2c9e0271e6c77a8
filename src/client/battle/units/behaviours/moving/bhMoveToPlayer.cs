/*
 * Walks an enemy to the end of its lane. CheckEntry keeps a copy of the goal, and Execute steps
 * towards it until the unit arrives, touches an enemy or must stop.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>An enemy walks down its lane, to break through.</summary>
public sealed class bhMoveToPlayer(CharaBehavior chara) : bhWalk(chara, eBehaviorMode.MoveToPlayer)
{
    Vector3 _target;

    public override bool CheckEntry()
    {
        if (_chara._isSubCharacter || !IsReady || Touches || !RunDownLane())
            return false;
        _target = _chara._moveTarget;
        return true;
    }

    public override bool Execute()
    {
        if (MustStop || Touches)
            return true;
        // Another state's motion plays out before the walk state is entered again.
        if (_chara._state != eCharaState.Walk && !_chara.isStatePlaying(_chara._state))
            Walk();
        return Step(_target);
    }
}
