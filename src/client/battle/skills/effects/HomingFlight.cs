using System.Numerics;

namespace Veylorn;

/// <summary>Carries an effect in an arc to a goal, tells of its arrival once, and lets it ride there for a moment.</summary>
public abstract class HomingFlight : Component
{
    const float Lingers = 1.2f;

    Action<object?>? _func;
    object? _object;
    SceneObject? _EndTransform;
    Vector3 _StartPos, _EndPos, _Offset;
    float _passTime, _time, _height;

    /// <param name="followed">The goal moves with it for as long as it exists.</param>
    protected void Fly(Action<object?>? func, object? obj, SceneObject? followed, Vector3 offset, float time, float height)
    {
        (_func, _object, _EndTransform, _Offset) = (func, obj, followed, offset);
        _StartPos = Object.Position;
        _EndPos = followed?.Position ?? default;
        _passTime = 0;
        (_time, _height) = (time, height);
    }

    protected float TimeTo(Vector3 goal, float speed) => (Vector3.Distance(Object.Position, goal) is > float.Epsilon and var way ? way : 0.1f) / speed;

    protected override void OnFrame()
    {
        _passTime += Time.Delta;
        if (_EndTransform)
            _EndPos = _EndTransform.Position;
        var share = _time > 0 ? _passTime / _time : Lingers;
        var along = MathF.Min(share, 1);
        Object.Position = Vector3.Lerp(_StartPos, _EndPos + _Offset, along) + Vector3.UnitY * MathF.Sin(along * MathF.PI) * _height;
        if (share < 1)
            return;
        (var arrived, _func) = (_func, null);
        arrived?.Invoke(_object);
        if (share >= Lingers)
            BattleEffectManager.Release(Object);
    }
}
