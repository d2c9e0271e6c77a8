using System.Numerics;

namespace Veylorn;

/// <summary>Looks down on the field from a place of rest, and shakes and zooms around it.</summary>
public sealed class CameraManager : Component
{
    /// <summary>The shape for which the scene gives its field of view. Other screens see as wide, and more or less high.</summary>
    public const float DesignAspect = 1.5f;
    const float m_ShakePower = 0.2f, m_ShakeCycle2Scale = 0.1f, ZoomDistance = 30, ZoomStep = 0.1f;

    /// <summary>Degrees a second.</summary>
    const float m_ShakeCycle1 = 5000, m_ShakeCycle2 = 13000;

    public static readonly Vector3 basic_camera_pos = new(4.5f, 36.971909f, -28.64468f), basic_camera_forward = new(0, -0.7669993f, 0.64164793f);
    static CameraManager? _mgr;

    [Ui] public Camera m_Camera;
    UiCamera? m_GuiCamera;
    Vector3 m_DefaultPosition, m_DefaultForward, m_ZoomVector;
    int m_FovSettingWidth = -1, m_FovSettingHeight = -1;
    float m_orgFov, m_ShakeCount, m_ShakeCountMax = 1, m_ShakeScale = 1, m_ZoomTime, m_ZoomRate = 1;

    /// <summary>What hangs over the field must be placed anew in this frame.</summary>
    public bool isCameraMove { get; private set; } = true;

    public Vector3 RestPosition => m_DefaultPosition;

    public static CameraManager? Get() => _mgr ? _mgr : null;
    public static Vector3 getBasicCameraPos() => basic_camera_pos;
    public static Vector3 getBasicCameraForward() => basic_camera_forward;

    /// <summary>Degrees between the middle and the edge of a ball, as the camera sees it.</summary>
    public static float calcFov(SceneObject camera, SceneObject target, float radius) =>
        float.RadiansToDegrees(MathF.Atan(radius / Vector3.Distance(camera.Position, target.Position)));

    public static Quaternion getForwardRotationFromBasicCamera()
    {
        var forward = _mgr ? _mgr.Object.Forward : basic_camera_forward;
        return Vector3.DistanceSquared(forward, basic_camera_forward) < 1e-9f ? Quaternion.Identity
            : Quaternion.Normalize(new(Vector3.Cross(basic_camera_forward, forward), 1 + Vector3.Dot(basic_camera_forward, forward)));
    }

    public Camera GetCamera() => m_Camera;
    public Camera GetGuiCamera() => (m_GuiCamera ??= Object.Parent?.GetBelow<UiCamera>())?.Camera ?? m_Camera;
    public int GetGUIWidth() => GetGuiCamera().Object.GetAbove<WkitRootCustom>()?.manualWidth ?? 0;

    public Vector3 GetPositionWorldToGui(Vector3 point) => GetGuiCamera().ScreenToWorld(m_Camera.WorldToScreen(point));
    public Vector3 GetPositionGuiToWorld(Vector3 point) => m_Camera.ScreenToWorld(GetGuiCamera().WorldToScreen(point));
    /// <param name="point">Its z is the distance from the camera.</param>
    public Vector3 GetPositionScreenToWorld(Vector3 point) => m_Camera.ScreenToWorld(point);

    /// <summary>How wide the view is so far from the camera, on a screen of the design's shape.</summary>
    public float WidthAt(float distance) => 2 * distance * MathF.Tan(float.DegreesToRadians(m_orgFov / DesignAspect) / 2) * DesignAspect;

    public void SetShake(float time, float scale) => (m_ShakeCount, m_ShakeCountMax, m_ShakeScale) = (time, time, scale);

    public void SetZoom(Vector3 point, float time) =>
        (m_ZoomTime, m_ZoomRate, m_ZoomVector) = (time, 0, point - ZoomDistance * m_DefaultForward - m_DefaultPosition);

    public void ResetZoom()
    {
        m_ZoomTime = 0;
        GroundManager.Get()?.UpdateEndline(Object.Position);
    }

    public void lookCenter(Vector3 point) =>
        Object.Rotation = Quaternion.CreateFromRotationMatrix(Matrix4x4.Transpose(Matrix4x4.CreateLookAtLeftHanded(Object.Position, point, Vector3.UnitY)));

    public void resetDefaultPosition() => (m_DefaultPosition, m_DefaultForward) = (Object.Position, Object.Forward);

    /// <summary>A quick wave with a quicker, weak one on it; bodies shake to the same beat.</summary>
    public static float Tremble(float time, float second) =>
        MathF.Sin(float.DegreesToRadians(time * m_ShakeCycle1)) + second * MathF.Sin(float.DegreesToRadians(time * m_ShakeCycle2));

    protected override void OnCreate()
    {
        if (!_mgr)
            _mgr = this;
        (m_Camera.Depth, m_Camera.Layers) = (-1, m_Camera.Layers & ~Layers.Mask("Hud"));
        m_Camera.DrawFinely();
        m_orgFov = m_Camera.FieldOfView * DesignAspect;
        FitScreen();
        resetDefaultPosition();
    }

    // The interface lies at the same place in the world as the field's corner.
    protected override void OnStart() => Object.Parent?.GetBelow<UiCamera>()?.Camera.Layers = Layers.Mask("Hud");

    protected override void OnFrame()
    {
        var moved = FitScreen();
        var offset = Vector3.Zero;
        if (m_ShakeCount > 0)
        {
            moved = true;
            m_ShakeCount -= Time.Delta;
            if (m_ShakeCount > 0)
                offset.Y = m_ShakeScale * m_ShakeCount / m_ShakeCountMax * m_ShakePower * Tremble(m_ShakeCount, m_ShakeCycle2Scale);
        }
        if (m_ZoomTime > 0 || m_ZoomRate != 0)
        {
            moved = true;
            m_ZoomRate = float.Lerp(m_ZoomRate, m_ZoomTime > 0 ? 1 : 0, ZoomStep);
            m_ZoomTime -= Time.Delta;
            if (m_ZoomRate <= 2e-7f)
                m_ZoomRate = 0;
            offset += m_ZoomVector * m_ZoomRate;
        }
        isCameraMove = moved;
        Object.Position = m_DefaultPosition + offset;
        if (moved)
            GroundManager.Get()?.UpdateEndline(Object.Position);
    }

    bool FitScreen()
    {
        if ((m_FovSettingWidth, m_FovSettingHeight) == (Screen.Width, Screen.Height))
            return false;
        (m_FovSettingWidth, m_FovSettingHeight) = (Screen.Width, Screen.Height);
        m_Camera.FieldOfView = m_orgFov / Screen.Aspect;
        return true;
    }
}
