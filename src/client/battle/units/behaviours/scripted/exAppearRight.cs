using System.Numerics;

namespace Veylorn;

/// <summary>A party member walks in from its own end to where it was placed; those further back come sooner.</summary>
public sealed class exAppearRight : baseBehavior
{
    readonly Vector3 _startPosition, _targetPosition;
    readonly float _appearTimeMax;
    float _appearTime;

    public exAppearRight(CharaBehavior chara) : base(chara, eBehaviorMode.exAppearRight)
    {
        _targetPosition = Position;
        _appearTime = _appearTimeMax = 1.3f - Position.Z * 0.1f;
        chara.Position = _startPosition = Position + Vector3.UnitX * (2 - Position.Z * 0.1f);
        chara.SetState(eCharaState.Walk);
    }

    public override bool Execute()
    {
        var left = Math.Max(0, (_appearTime -= Time.Step) / _appearTimeMax);
        _chara.Position = Vector3.Lerp(_targetPosition, _startPosition, left);
        return left == 0;
    }
}
