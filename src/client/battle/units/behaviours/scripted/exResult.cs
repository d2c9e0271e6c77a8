using System.Numerics;

namespace Veylorn;

/// <summary>A party member slides to its place in the line-up of the result, and stays there.</summary>
public sealed class exResult : baseBehavior
{
    const float SharePerStep = 0.3f;

    Vector3 _targetPosition;

    public exResult(CharaBehavior chara) : base(chara, eBehaviorMode.exResult)
    {
        _targetPosition = Position;
        chara.SetState(BattleManager.Get()?.IsTimeUp() == true ? eCharaState.Wait : eCharaState.Win);
        chara.FaceFront();
    }

    public void SetTargetPosition(Vector3 point) => _targetPosition = point;

    public override bool Execute()
    {
        _chara.Position = Vector3.Lerp(Position, _targetPosition, SharePerStep);
        return false;
    }
}
