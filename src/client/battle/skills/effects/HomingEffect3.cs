using System.Numerics;

namespace Veylorn;

/// <summary>Keeps an effect on a moving object; when that is gone, the effect stays where it is.</summary>
public sealed class HomingEffect3 : Component
{
    SceneObject? _targetTransform;
    Vector3 _Offset;

    public void init(SceneObject obj, Vector3 offset) => (_targetTransform, _Offset) = (obj, offset);

    protected override void OnFrame()
    {
        if (_targetTransform)
            Object.Position = _targetTransform.Position + _Offset;
        else
            Destroy();
    }
}
