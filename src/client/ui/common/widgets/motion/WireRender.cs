using System.Numerics;

namespace Veylorn;

/// <summary>A line between two objects that bulges to one side.</summary>
public sealed class WireRender : Wire
{
    public Vector3 m_Shift;

    protected override Vector3 Aside(Vector3 way, float t) => way.Length() * MathF.Sin(t * MathF.PI) * m_Shift;
}
