using System.Numerics;

namespace Veylorn;

/// <summary>How a body is drawn apart from its clips: which way it faces, how it is tinted, and whether it shakes, blinks or is seen at all.</summary>
public sealed partial class CharaMaterial : Component
{
    public enum eShakeMode { None, OneShot, AllTime, OneShotX }

    /// <summary>Leans a body back until it stands upright on the screen.</summary>
    const float Tilt = 45;

    /// <summary>What is tinted and faded: the body without weapons and particles.</summary>
    Renderer[] _invisibleTransData = [];
    Renderer? _renderer;
    CharaBehavior? _myBehavior;
    float _orgBoundRadius, _newBoundRadius, _DirectionCurrent;
    eShakeMode _ShakeMode;
    float _ShakeCount, _ShakeCountMax, _ShakeScale;
    Vector3 _ShakeDefPos;

    /// <summary>1 faces as the party does, 0 as the enemies.</summary>
    public float DirectionTarget { get; private set; }
    /// <summary>The share of the remaining turn that each frame makes.</summary>
    public float DirectionSpeed { get; set; } = 0.1f;

    public static float GetDirection(eCharaType type) => type == eCharaType.PLAYER ? 1 : 0;

    /// <summary>The side whose way the body faces.</summary>
    public eCharaType GetDirection() => DirectionTarget > 0.5f ? eCharaType.PLAYER : eCharaType.ENEMY;
    public void SetDirection(eCharaType type) => DirectionTarget = GetDirection(type);
    public float GetCurrentDirection() => _DirectionCurrent;
    public void SetCurrentDirection(float direction) => _DirectionCurrent = direction;
    public void InitDirection(eCharaType type) => _DirectionCurrent = DirectionTarget = GetDirection(type);

    /// <summary>Turns the body the way it faces now.</summary>
    public void ApplyDirection() => Object.Rotation =
        Angles.About(Vector3.UnitX, Angles.From(CameraManager.getForwardRotationFromBasicCamera()).X + Tilt) * Angles.About(Vector3.UnitY, 135 + 90 * _DirectionCurrent);

    /// <summary>Half the body's height.</summary>
    public float GetOrgBoundsRadius() => _orgBoundRadius;

    /// <summary>The same for small bodies; large ones grow more slowly, or they would cover their neighbours for every finger.</summary>
    public float GetBoundsRadius() => _newBoundRadius;

    public SceneObject? getRendererObj() => _renderer?.Object;

    public eShakeMode GetShakeMode() => _ShakeMode;

    /// <param name="time">For a shake that fades. An endless one only takes the new strength and swings on.</param>
    public void SetShake(eShakeMode mode, float time, float scale)
    {
        if (mode == eShakeMode.None && _ShakeMode != mode)
            Object.LocalPosition = _ShakeDefPos;
        (_ShakeMode, _ShakeScale) = (mode, scale);
        if (mode != eShakeMode.AllTime)
            _ShakeCount = _ShakeCountMax = time;
    }

    /// <summary>To be called when the weapons hang: they take no tint.</summary>
    public void AfterInitializeCharaMaterial() => AfterInitializeCharaMaterial(_myBehavior);

    public void AfterInitializeCharaMaterial(ICharaMotionEvent? owner)
    {
        SceneObject?[] hands = [owner?.WeaponModelCtrl1?.parentNode, owner?.WeaponModelCtrl2?.parentNode];
        _invisibleTransData = [.. Object.GetAllBelow<Renderer>().Where(renderer =>
            !renderer.Object.GetAbove<ParticleSystem>() && !hands.Any(hand => hand && renderer.Object.IsBelow(hand)))];
    }

    public void resetCharaMaterial()
    {
        (_look, _sight, _ShakeMode, _ShakeDefPos) = (new(), new(), eShakeMode.None, Object.LocalPosition);
        ShowRenderer(true);
        setInvisiblerAlphaAllMaterial(1);
        SetAddColor(Color.Black);
        TakeFieldColor();
    }

    /// <summary>Another body takes this one's place, and goes on as it would have.</summary>
    public void toMaterial(CharaMaterial other)
    {
        (other.DirectionTarget, other.DirectionSpeed, other._look, other._sight) = (DirectionTarget, DirectionSpeed, _look, _sight);
        (other._ShakeMode, other._ShakeCount, other._ShakeCountMax, other._ShakeScale) = (_ShakeMode, _ShakeCount, _ShakeCountMax, _ShakeScale);
        other.ShowRenderer(_renderer?.Enabled ?? true);
        other.setInvisiblerAlphaAllMaterial(_sight._alpha);
        other.SetBlendColor(_look._nowBlendColor, ignoreRate: true);
        other.SetAddColor(_look._nowAddColor);
    }

    protected override void OnCreate()
    {
        _renderer = Object.GetBelow<SkinRenderer>() ?? Object.GetBelow<Renderer>();
        var radius = _orgBoundRadius = _renderer is { Bounds: { IsEmpty: false } box } ? box.Size.Y / 2 : 0.5f;
        var slowing = MathF.Max(1 / (radius - Constants.COLLISION_SCALEPOINT + 1), Constants.COLLISION_SCALELIMIT);
        _newBoundRadius = radius <= Constants.COLLISION_SCALEPOINT ? radius : MathF.Min(radius * slowing, Constants.COLLISION_MAX);
        _ShakeDefPos = Object.LocalPosition;
        _myBehavior = Object.Parent?.Get<CharaBehavior>();
    }

    protected override void OnStart() => TakeFieldColor();

    protected override void OnFrame()
    {
        UpdateColors();
        if (MathF.Abs(_DirectionCurrent - DirectionTarget) > 0.1f)
        {
            _DirectionCurrent = float.Lerp(_DirectionCurrent, DirectionTarget, DirectionSpeed);
            ApplyDirection();
        }
        UpdateShake();
        UpdateSight();
    }

    void UpdateShake()
    {
        if (_ShakeMode == eShakeMode.None)
            return;
        var isEndless = _ShakeMode == eShakeMode.AllTime;
        _ShakeCount += isEndless ? Time.Delta : -Time.Delta;
        if (!isEndless && _ShakeCount <= 0)
        {
            SetShake(eShakeMode.None, 0, 0);
            return;
        }
        var swing = CameraManager.Tremble(_ShakeCount, 0.02f) * _ShakeScale * 0.1f * (isEndless ? 1 : _ShakeCount / _ShakeCountMax);
        Object.LocalPosition = _ShakeDefPos + swing * (_ShakeMode == eShakeMode.OneShot ? Vector3.UnitY : Vector3.UnitX);
    }
}
