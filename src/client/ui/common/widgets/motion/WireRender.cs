using System.Numerics;

namespace Veylorn;

/// <summary>A line between two objects that bulges to one side.</summary>
public sealed class WireRender : Component
{
    public SceneObject m_Center, m_Target;
    public int m_Div = 10;
    public Vector3 m_Shift;
    public float m_TexU = 1;

    protected override void OnFrame() => Draw(Get<LineRenderer>(), m_Center.Position, m_Target.Position, m_Div, m_TexU,
        (t, length) => length * MathF.Sin(t * MathF.PI) * m_Shift);

    /// <summary>Puts a line's points between two places, each moved aside as told; its texture repeats along the way.</summary>
    /// <param name="aside">Takes the share of the way and the whole length.</param>
    internal static void Draw(LineRenderer? line, Vector3 from, Vector3 to, int parts, float repeat, Func<float, float, Vector3> aside)
    {
        if (!line)
            return;
        var length = Vector3.Distance(from, to);
        line.Points.Clear();
        line.Points.Add(from);
        for (var i = 1; i < parts; i++)
        {
            var t = (float)i / parts;
            line.Points.Add(Vector3.Lerp(from, to, t) + aside(t, length));
        }
        line.Points.Add(to);
        line.Material?.SetPlacement("_MainTex", new(length * repeat, 1), default);
    }
}
