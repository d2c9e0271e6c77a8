using System.Numerics;

namespace Veylorn;

/// <summary>
/// A character, a weapon or a piece of furniture in a flat screen: the model turns in front of a camera of its own, whose
/// picture the screen shows.
/// </summary>
public sealed partial class CharaModelWithRenderTexture : Component
{
    public enum ModelType { Character, Weapon, Interior }

    public enum CameraType { Default, Far_A }

    /// <summary>A fling that is slower has ended; who asks for no more than this gets an endless slow turn.</summary>
    const float SlowTurn = 0.4f;

    static readonly int Player = Layers.Of("Player"), Effect = Layers.Of("Effect");

    /// <summary>Each view has a place of its own, far from everything else, or one would see another's model.</summary>
    static readonly List<CharaModelWithRenderTexture?> Places = [];

    [Ui] Camera _camera3D;
    [Ui] SceneObject _modelTransform;

    SceneObject? _model3D;
    ModelType _type;
    RenderTexture? _renderTexture;
    /// <summary>Where it stands in the world.</summary>
    Vector3 _place;
    /// <summary>Degrees in each frame.</summary>
    float _rotAngle;
    int _rotDirection = 1;

    public bool IsModelSet => _model3D;
    public bool IsRotating => _rotAngle > 0;

    /// <summary>What <see cref="Rotate"/> turns.</summary>
    public SceneObject ModelTransform => _modelTransform;

    public void InitData(int width, int height)
    {
        SetScale(1);
        ReleaseTexture();
        _camera3D.Target = _renderTexture = new(width, height, Name);
        if (_camera3D.Passes.Count == 0)
            _camera3D.Passes.Add(new("SmoothFigure"));
    }

    public RenderTexture? GetRenderTexture() => _renderTexture;

    public void SetScale(float scale) => _modelTransform.LocalScale = new(scale);
    public void SetModelCameraBackColor(Color color) => _camera3D.Background = color;

    public void Hide(bool hide)
    {
        if (_model3D)
            _model3D.Active = !hide;
        _modelTransform.Active = !hide;
    }

    public void ShowModel() => Hide(false);

    public void DestroyModel()
    {
        // The last piece of furniture stays until the next one has come.
        while (_modelTransform.Children is [.., var last])
            last.DestroyNow();
        _model3D = null;
    }

    /// <summary>Takes the whole view away.</summary>
    public new void Destroy()
    {
        ReleaseTexture();
        DestroyModel();
        ReleaseInteriors();
        Object.Active = false;
        Object.Destroy();
    }

    /// <param name="angle">Degrees in the first frame; it slows down by itself.</param>
    public void SetRotate(float angle, int direction) => (_rotAngle, _rotDirection) = (angle, direction);

    public void Rotate(Vector3 axis, float angle) => _modelTransform.LocalRotation *= Angles.About(axis, angle);

    public void StopRotate() => _rotAngle = 0;

    public void ResetRotate()
    {
        StopRotate();
        _modelTransform.LocalRotation = AtAnAngle;
    }

    public void ResetRotateToIdentity()
    {
        StopRotate();
        _modelTransform.LocalRotation = Quaternion.Identity;
    }

    static readonly Quaternion AtAnAngle = Angles.About(Vector3.UnitY, 20);

    protected override void OnCreate()
    {
        _camera3D.Layers = 1 << Player | 1 << Effect;
        var free = Places.IndexOf(null);
        if (free < 0)
        {
            free = Places.Count;
            Places.Add(null);
        }
        Places[free] = this;
        _place = new(-1000 - 10 * free, 0, 0);
        StayInPlace();
    }

    protected override void OnLate() => StayInPlace();

    /// <summary>Screens hang it somewhere into their interface, where all is tiny and changes its size with the window.</summary>
    void StayInPlace()
    {
        var above = Object.Parent?.Scale ?? Vector3.One;
        if (above.X * above.Y * above.Z == 0)
            return;
        Object.LocalScale = Vector3.One / above;
        Object.Position = _place;
    }

    protected override void OnFrame()
    {
        if (_model3D is not { Active: true } || _rotAngle <= 0)
            return;
        Rotate(Vector3.UnitY, _rotAngle * _rotDirection);
        _rotAngle = SlowDown(_rotAngle);
    }

    internal static float SlowDown(float angle) => angle <= SlowTurn ? angle : angle * 0.9f is >= SlowTurn and var slower ? slower : 0;

    protected override void OnDestroy()
    {
        Places[Places.IndexOf(this)] = null;
        _loadingRoot?.Destroy();
        ReleaseTexture();
        ReleaseInteriors();
        DestroyGoods();
    }

    void ReleaseTexture()
    {
        _renderTexture?.Release();
        _renderTexture = null;
        _camera3D.Target = null;
    }
}
