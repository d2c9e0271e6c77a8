using System.Numerics;

namespace Veylorn;

/// <summary>Pins an effect to a place in the world, for as long as an object exists.</summary>
public sealed class BtEffect_FixPosition : Component
{
    SceneObject? _parent;
    Vector3 _fiexdPosition;

    public void Initialize(SceneObject parent, Vector3 pos) => (_parent, _fiexdPosition) = (parent, pos);

    public void SetFiexdPosition(Vector3 pos) => _fiexdPosition = pos;

    protected override void OnFrame()
    {
        if (!_parent)
            BattleEffectManager.Release(Object);
        else if (!Arena.IsDrama)
            Object.Position = _fiexdPosition;
    }
}
