/*
 * Keeps whether a unit can be found by the other side (_isVisible) apart from whether the player
 * sees it (_isVisibleEffect), and passes changes of the latter on to the body's material. It also
 * counts down a timed invisibility, pauses clips and particles, and leaves a trail of fading body
 * copies. The trail is driven from OnLate through update_ShadowImage. update_position_adjust runs
 * at the end of each step and shifts the body of a scaled unit towards the camera.
 */
using System.Numerics;

namespace Veylorn;

// Whether the unit is there, is seen, and leaves a trail.
public sealed partial class CharaBehavior
{
    sealed record sShadowImageWork(float Gap, float Life, Color Color, Color BaseColor)
    {
        /// <summary>
        /// Seconds until the next copy; it starts at 0, so the first copy comes with the first
        /// running frame.
        /// </summary>
        public float Timer;
    }

    sShadowImageWork? _shadowImageWork;
    /// <summary>Null without a timed invisibility.</summary>
    float? _invisibleTimeLeft;

    public bool isShadowImage => _shadowImageWork is not null;
    public bool IsEnableInvisibleTime => _invisibleTimeLeft is not null;
    /// <summary>
    /// A time that has run down to 0 or below still counts as enabled but no longer hides the unit,
    /// until FinishInvibleTime sets it to null. Null compares as false.
    /// </summary>
    public bool IsInvisibleTime => _invisibleTimeLeft > 0;

    /// <summary>False holds the body's clips and the unit's effects in mid-motion.</summary>
    public bool charaAnimationEnable
    {
        get => charaAnim is { Paused: false };
        set
        {
            if (value == charaAnimationEnable)
                return;
            // Each particle system is handled on its own, hence withChildren: false. Only paused
            // ones are resumed, so an effect that had already stopped does not start again.
            foreach (var particles in Object.GetAllBelow<ParticleSystem>())
                if (!value)
                    particles.Pause(withChildren: false);
                else if (particles.IsPaused)
                    particles.Play(withChildren: false);
            charaAnim?.Paused = !value;
        }
    }

    public void SetActive(bool bActive)
    {
        _isActive = bActive;
        // Visibility is restored on switching off as well, so a unit that was hidden does not come
        // back unseen.
        SetVisible(true);
        Object.Active = bActive;
        _statusGage?.SetActive(bActive);
    }

    public void SetVisible(bool bVisible)
    {
        if (bVisible == _isVisible)
            return;
        _isVisible = _isVisibleEffect = bVisible;
        charaMat?.SetVisibleTrans(bVisible);
    }

    public void SetVisibleForce(bool bVisible)
    {
        if (bVisible == _isVisible)
            return;
        _isVisible = _isVisibleEffect = bVisible;
        charaMat?.SetVisibleForce(bVisible);
    }

    /// <param name="bVisible">Whether the other side can find it.</param>
    /// <param name="bEffect">Whether the player sees it.</param>
    public void SetVisibleEffect(bool bVisible, bool bEffect, float time)
    {
        // Only bEffect reaches the material: false with true hides the unit from the other side
        // while the player still sees it.
        if (bEffect != _isVisibleEffect)
            charaMat?.SetVisibleTrans(bEffect, time);
        (_isVisible, _isVisibleEffect) = (bVisible, bEffect);
    }

    public void SetVisibleForceEffect(bool bVisible, bool bEffect)
    {
        if (bEffect != _isVisibleEffect)
            charaMat?.SetVisibleForce(bEffect);
        (_isVisible, _isVisibleEffect) = (bVisible, bEffect);
    }

    /// <summary>For the row's first parameter in seconds: 0 is for ever, less is not at all.</summary>
    public void SetInvibleTime(skillParameter ability) => _invisibleTimeLeft = ability.param0 == 0 ? float.PositiveInfinity : ability.param0;
    /// <summary>
    /// Endless time is infinity, which stays infinity after the subtraction, and null stays null.
    /// </summary>
    internal void UpdateInvibleTime(float dt) => _invisibleTimeLeft -= dt;
    internal void FinishInvibleTime() => _invisibleTimeLeft = null;

    /// <summary>Leaves a fading copy of the body every <paramref name="gap"/> seconds.</summary>
    public void startShadowImage(float gap, float t, Color color, Color baseColor) => _shadowImageWork = new(gap, t, color, baseColor);
    public void endShadowImage() => _shadowImageWork = null;

    /// <summary>
    /// A direction of length 1, or zero when there is no camera or it is practically at the same
    /// place; normalizing a zero vector would give NaN.
    /// </summary>
    static Vector3 TowardsCamera(Vector3 from) =>
        (CameraManager.Get()?.Object.Position ?? from) - from is var way && way.Length() > 1e-5f ? Vector3.Normalize(way) : Vector3.Zero;

    Vector3 ScopePlace => (ScopeObject ?? Object).Position;

    void update_ShadowImage()
    {
        if (_shadowImageWork is not { } trail)
            return;
        trail.Timer -= Time.Delta;
        // No copy is made while time stands still. Without a body the timer stays run down, so the
        // copy follows as soon as there is one.
        if (trail.Timer > 0 || Time.Delta <= 0 || BodyTransform is not { } body)
            return;
        // The overshoot is dropped, so a frame yields at most one copy: a gap of 0.05 with frames
        // of 0.1 seconds gives one per frame.
        trail.Timer = trail.Gap;
        makeShadowImageObject(body, trail);
    }

    void makeShadowImageObject(SceneObject body, sShadowImageWork trail)
    {
        var copy = new SceneObject("ShadowImage") { Layer = body.Layer, Rotation = body.Rotation, LocalScale = body.Scale };
        copy.Position = ScopePlace + TowardsCamera(ScopePlace);
        var (renderer, fade) = (copy.Add<MeshRenderer>(), copy.Add<BattleShadowCtrl>());
        // Baking freezes the pose of this moment into a plain mesh, so the copy does not move with
        // the body.
        renderer.Mesh = body.GetBelow<SkinRenderer>()?.Bake();
        renderer.Material = fade._ShadowMaterial = new("SimpleColor") { Color = trail.Color, Queue = Material.FirstClearQueue };
        (fade._fTime, fade._fTimeCount, fade._color, fade._baseColor) = (1, trail.Life, trail.Color, trail.BaseColor);
    }

    /// <summary>A body hangs on the line from its feet to the camera; scaling the unit would slide it along that line, into the ground.</summary>
    void update_position_adjust()
    {
        const float bodyLift = 3, targetLift = 5;
        var status = _charaStatus;
        if (!(status.isMinimum || status.isMaximum || status.isStatusScale) || BodyTransform is not { } body)
            return;
        body.Position = ScopePlace + bodyLift * TowardsCamera(ScopePlace);
        if (Object.Child("target_00") is { } target)
            target.Position = ScopePlace + targetLift * TowardsCamera(target.Position);
        // While the scale returns to normal, the place just set is blended towards the one the
        // body had at Initialize: a share of 0.25 goes a quarter of the way, and 1 arrives there,
        // so the body does not jump when the adjustment ends.
        if (status.isStatusScale && status.statusScale_work_end == Vector3.One)
            body.LocalPosition = Vector3.Lerp(body.LocalPosition, _bodyLocalPosition, status.StatusScaleShare);
    }
}
