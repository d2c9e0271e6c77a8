using System.Numerics;

namespace Veylorn.Engine;

/// <summary>A collider that a ray met, and where.</summary>
public readonly record struct RayHit(SolidCollider Collider, Vector3 Point, float Distance)
{
    public SceneObject Object => Collider.Object;
}
