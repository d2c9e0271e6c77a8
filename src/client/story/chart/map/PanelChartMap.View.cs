namespace Veylorn;

// The chart lies like a map on a table: its own camera looks along it, and what stands on it faces that camera.
public sealed partial class PanelChartMap
{
    /// <summary>The ground's tiles, and where on the screen's side they wrap around.</summary>
    const float BG_SIZE_Y = 1274, BG_MIN_Y = -1700, BG_MAX_Y = 2122;

    /// <summary>The screen for which the template gives the camera's angle.</summary>
    const float WideAspect = 1.775f;

    /// <summary>Where the columns' signs stand, as a share of the screen's height.</summary>
    const float RegionHeight = 0.05f;

    [Ui] Camera _camera;
    [Ui] SceneObject[] _bg;

    float m_orgFov;
    int m_FovSettingWidth = -1, m_FovSettingHeight = -1;

    public static int Layer => Layers.Of("StoryChart");

    /// <param name="panel">Widgets lie flat in their panel, so only a panel can be stood up.</param>
    public void Billboard(SceneObject panel) => panel.LocalAngles = _camera.Object.LocalAngles;

    void InitializeCamera()
    {
        _nullParentObj.SetLayer(Layer);
        (_camera.Layers, m_orgFov) = (1 << Layer, _camera.FieldOfView * WideAspect);
        Billboard(_gridRegion);
    }

    /// <summary>All five columns are in view, however wide the screen.</summary>
    void FitCamera()
    {
        if ((m_FovSettingWidth, m_FovSettingHeight) == (Screen.Width, Screen.Height))
            return;
        (m_FovSettingWidth, m_FovSettingHeight) = (Screen.Width, Screen.Height);
        _camera.FieldOfView = m_orgFov / Screen.Aspect;
        var ray = _camera.ScreenRay(new(Screen.Width / 2f, Screen.Height * RegionHeight));
        var onGround = ray.Origin + ray.Direction * ((_nullParentObj.Position.Z - ray.Origin.Z) / ray.Direction.Z);
        _gridRegion.LocalY = _nullParentObj.ToLocal(onGround).Y;
    }

    void MoveGround()
    {
        const float span = BG_MAX_Y - BG_MIN_Y;
        for (var i = 0; i < _bg.Length; i++)
        {
            var y = i * BG_SIZE_Y + _shownY;
            _bg[i].LocalY = y - span * MathF.Floor((y - BG_MIN_Y) / span);
        }
    }
}
