using System.Numerics;

namespace Veylorn.Engine;

/// <summary>A shape that rays can hit. Fingers on the interface don't see it. Switched off or hidden, it is gone for the very next ray.</summary>
public abstract class SolidCollider : Component
{
    internal static readonly List<SolidCollider> All = [];

    Matrix4x4 _toLocal;
    int _placed = -1;

    /// <summary>The middle of the shape in the object's own space.</summary>
    public Vector3 Center { get; set; }

    protected internal override void OnEnable() => All.Add(this);
    protected internal override void OnDisable() => All.Remove(this);

    /// <summary>Whether the ray meets this shape, whatever its layer.</summary>
    public bool Cast(in Ray ray, out RayHit hit, float reach = float.PositiveInfinity)
    {
        hit = default;
        if (IsDestroyed)
            return false;
        if (_placed != Object.PlaceVersion)
        {
            _placed = Object.PlaceVersion;
            // An object squeezed flat has no inside that a ray could meet.
            if (!Matrix4x4.Invert(Object.ToWorld, out _toLocal))
                _toLocal = default;
        }
        if (_toLocal == default)
            return false;
        // Not normalised: distances along it stay those of the world.
        var distance = Meet(Vector3.Transform(ray.Origin, _toLocal) - Center, Vector3.TransformNormal(ray.Direction, _toLocal));
        if (!(distance >= 0 && distance <= reach))
            return false;
        hit = new(this, ray.At(distance), distance);
        return true;
    }

    internal override Component Copy()
    {
        var copy = (SolidCollider)base.Copy();
        copy._placed = -1;
        return copy;
    }

    /// <summary>How many directions away a ray that starts at a place relative to <see cref="Center"/> meets the shape; below 0 for never.</summary>
    protected abstract float Meet(Vector3 from, Vector3 direction);
}
