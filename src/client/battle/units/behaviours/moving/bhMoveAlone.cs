namespace Veylorn;

/// <summary>An enemy that holds its place sets off once nobody is left who would walk for it.</summary>
public sealed class bhMoveAlone(CharaBehavior chara) : bhWalk(chara, eBehaviorMode.MoveAlone)
{
    public override bool CheckEntry() => IsReady && !Touches
        && (_chara._berserk || !Arena.Units(_chara._type).Exists(static ally => ally && ally.IsFighting && ally._param.moveType != MOVE_TYPE.STOP))
        && WalkTo(EndOf(_chara.GroundZ));

    public override bool Execute()
    {
        if (MustStop)
            return true;
        if (!Step(_chara._moveTarget))
            return Touches;
        _chara._moveTarget = Position;
        return true;
    }
}
