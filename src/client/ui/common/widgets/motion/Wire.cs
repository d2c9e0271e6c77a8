using System.Numerics;

namespace Veylorn;

/// <summary>A line between two objects that leaves the straight way; its texture repeats along it.</summary>
public abstract class Wire : Component
{
    public SceneObject m_Center, m_Target;
    public int m_Div = 10;
    public float m_TexU = 1;

    protected override void OnFrame()
    {
        if (Get<LineRenderer>() is not { } line)
            return;
        var (from, to) = (m_Center.Position, m_Target.Position);
        var way = to - from;
        line.Points.Clear();
        line.Points.Add(from);
        for (var i = 1; i < m_Div; i++)
        {
            var t = (float)i / m_Div;
            line.Points.Add(from + way * t + Aside(way, t));
        }
        line.Points.Add(to);
        line.Material?.SetPlacement("_MainTex", new(way.Length() * m_TexU, 1), default);
    }

    /// <summary>How far the line is off the straight way after a share <paramref name="t"/> of it.</summary>
    protected abstract Vector3 Aside(Vector3 way, float t);
}
