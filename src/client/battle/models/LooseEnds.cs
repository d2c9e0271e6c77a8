using System.Numerics;

namespace Veylorn;

/// <summary>Hair and cape follow their body a little late: they lift when it comes down from a hop, and trail when it dashes.</summary>
public sealed class LooseEnds : Component
{
    const float Pull = 120, Drag = 11, DegreesPerUnit = 150, MostDegrees = 26, LeastDegrees = 0.4f, HairShare = 0.7f;

    /// <summary>Who moves farther in a frame was put elsewhere.</summary>
    const float Jump = 1;

    const float LongestFrame = 0.05f;

    End _hair, _cape;

    /// <summary>A weight that the body draws along, in the world.</summary>
    Vector3 _weight, _speed;

    struct End(SceneObject? node)
    {
        Quaternion _own, _shown;

        public readonly SceneObject? Node => node;

        /// <summary>Turns it on top of what the clip says. A clip that doesn't move it leaves it as it was last shown.</summary>
        public void Lift(float degrees)
        {
            if (node is null)
                return;
            var now = node.LocalRotation;
            if (now != _shown)
                _own = now;
            _shown = MathF.Abs(degrees) < LeastDegrees ? _own : _own * Angles.About(Vector3.UnitX, degrees);
            if (_shown != now)
                node.LocalRotation = _shown;
        }
    }

    protected override void OnCreate()
    {
        (_hair, _cape) = (new(Loose("hair")), new(Loose("cape")));
        Rest();
    }

    protected override void OnEnable() => Rest();

    protected override void OnLate()
    {
        if ((_cape.Node ?? _hair.Node) is not { } end || Time.Delta <= 0)
            return;
        var at = end.Position;
        if (Vector3.DistanceSquared(at, _weight) > Jump * Jump)
            Rest();
        var seconds = MathF.Min(Time.Delta, LongestFrame);
        _speed += ((at - _weight) * Pull - _speed * Drag) * seconds;
        _weight += _speed * seconds;
        var ahead = Vector3.Transform(at - _weight, Quaternion.Conjugate(Object.Rotation));
        var degrees = Math.Clamp((ahead.Z - ahead.Y) * DegreesPerUnit, 0, MostDegrees);
        _cape.Lift(degrees);
        _hair.Lift(degrees * HairShare);
    }

    void Rest() => (_weight, _speed) = ((_cape.Node ?? _hair.Node)?.Position ?? default, default);

    /// <summary>The node of that name, if anything hangs on it: creatures have neither hair nor cape.</summary>
    SceneObject? Loose(string name)
    {
        if (Object.GetBelow<SkinRenderer>() is not { Mesh: { } mesh } skin || Array.FindIndex(skin.Bones, bone => bone?.Name == name) is not (>= 0 and var bone))
            return null;
        return Array.Exists(mesh.Bones, share => share.A == bone || share.B == bone && share.First < 1) ? skin.Bones[bone] : null;
    }
}
