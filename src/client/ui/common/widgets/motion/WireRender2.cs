using System.Numerics;

namespace Veylorn;

/// <summary>A wavy line between two objects.</summary>
public sealed class WireRender2 : Component
{
    public SceneObject m_Center, m_Target;
    public int m_Div = 10;
    public float m_Value = 1, m_WaveScale = 1, m_TexU = 1;
    /// <summary>In degrees.</summary>
    public float m_WaveOffset;

    protected override void OnEnable() => Draw();
    protected override void OnFrame() => Draw();
    protected override void OnDisable() => Get<LineRenderer>()?.Points.Clear();

    void Draw()
    {
        var (from, to) = (m_Center.Position, m_Target.Position);
        var side = Vector3.Cross(to - from, Vector3.UnitZ);
        side = side.Length() <= 0.00001f ? default : Vector3.Normalize(side);
        WireRender.Draw(Get<LineRenderer>(), from, to, m_Div, m_TexU,
            (t, length) => length * m_Value * MathF.Sin(float.DegreesToRadians(t * 180 * m_WaveScale + m_WaveOffset)) * side);
    }
}
