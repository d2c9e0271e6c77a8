/*
 * Blends one colour into another on the materials of the renderers below this object. FadeStart
 * sets the clock and colours and shows the object, then OnFrame counts m_Time down and repaints
 * until the target is reached. OnCreate must have gathered the renderers first, since SetColor
 * paints only those.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A colour over the whole picture that comes or goes, in real time. While it is there, nothing behind it can be touched.</summary>
public sealed class FadeObject : Component
{
    [Ui] Collider m_Collider;

    List<Renderer> m_RendererList = [];
    /// <summary>
    /// m_TimeMax is also the running flag: above 0 a fade is under way, and OnFrame puts it back to
    /// 0 at the end.
    /// </summary>
    float m_Time, m_TimeMax;
    Color m_StartColor, m_TargetColor = new(0, 0, 0, 0.5f);
    bool m_EndDestroy;

    public bool isDone() => m_TimeMax <= 0;

    /// <param name="isEndDestroy">The object goes when the fade has ended.</param>
    public void FadeStart(bool isEndDestroy, float seconds, Color start, Color target)
    {
        (m_EndDestroy, m_StartColor, m_TargetColor) = (isEndDestroy, start, target);
        m_Time = m_TimeMax = seconds;
        SetColor(start);
        Show(true);
    }

    public void SetColor(Color color)
    {
        foreach (var renderer in m_RendererList)
            foreach (var material in renderer.Materials)
                material?.Set("_Color", color);
    }

    public void SetParent(SceneObject parent, float z)
    {
        Object.SetParent(parent);
        Object.LocalPosition = new Vector3(0, 0, z);
    }

    protected override void OnCreate()
    {
        m_RendererList = Object.GetAllBelow<Renderer>();
        SetColor(Color.Clear);
        Show(false);
    }

    protected override void OnFrame()
    {
        if (isDone())
            return;
        m_Time -= Time.RealDelta;
        // With 0.5 of 2 seconds left the share is 0.75. A long frame can take m_Time below 0, and
        // the clamp then lands exactly on the target.
        var share = Math.Clamp(1 - m_Time / m_TimeMax, 0, 1);
        SetColor(Color.Lerp(m_StartColor, m_TargetColor, share));
        if (share < 1)
            return;
        m_Time = m_TimeMax = 0;
        if (m_EndDestroy)
            Object.Destroy();
        else if (m_TargetColor.A <= 0)
            Show(false);
    }

    void Show(bool show) => (Object.Active, m_Collider.Enabled) = (show, show);
}
