/*
 * Flies the icon of a dropped item to a target and reports its landing. Place sets the look, the
 * landing callback and the jump clip; MoveTo then sets the end of the flight. OnFrame holds the
 * icon until the wait time and the clip are over, calls TakeOff once, and follows Hud.Arc for
 * FlightSeconds.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Something that an enemy has dropped: it jumps up, then flies to its counter.</summary>
public abstract class LootIcon : Component
{
    const float FlightSeconds = 0.75f;
    const int LandedDepth = -50000;

    [Ui] Sprite _iconSprite;
    [Ui] ClipPlayer _animation;

    Vector3 _startPos, _targetPos;
    float _moveTime, _moveWaitTime;
    bool _moveIcon, _bShake, _bAnimEndDelete;
    Action? _landed;

    public bool IsMove() => _moveIcon && !IsDestroyed;
    public void SetWaitTime(float seconds) => _moveWaitTime = seconds;
    public void Bounce() => _animation.Restart(_animation.Default);

    protected void Place(Vector3 guiPos, string sprite, bool deleteOnLanding, bool shake, Action landed)
    {
        Object.Position = guiPos;
        _iconSprite.SpriteName = sprite;
        _bAnimEndDelete = deleteOnLanding;
        _bShake = shake;
        _landed = landed;
        Bounce();
        Hud.LeaveBehind(Templates.Create("Battle/GUI_Effect_01", Object), Object.Parent);
    }

    public void MoveTo(Vector3 target)
    {
        (_startPos, _targetPos, _moveTime) = (Object.LocalPosition, target, 0);
        _moveIcon = Vector3.Distance(_startPos, target) >= 1;
        if (_moveIcon)
            Sfx.Play("SE_BATTLE_ITEM");
        else
            Object.LocalPosition = target;
    }

    protected virtual void TakeOff() { }

    protected override void OnFrame()
    {
        // A frame without time must not pass: _moveTime would stay 0 and TakeOff would run again.
        if (!_moveIcon || Time.Delta <= 0)
            return;
        _moveWaitTime -= Time.Delta;
        // _moveTime is 0 only before the first step, so a playing clip delays the start but can't
        // halt a flight under way.
        if (_moveWaitTime > 0 || _moveTime == 0 && _animation.IsPlaying())
            return;
        if (_moveTime == 0)
            TakeOff();
        var (place, scale) = Hud.Arc(_startPos, _targetPos, (_moveTime += Time.Delta) / FlightSeconds);
        _moveIcon = _moveTime < FlightSeconds;
        (Object.LocalPosition, Object.LocalScale) = _moveIcon ? (place, new Vector3(scale)) : (_targetPos, Vector3.One);
        if (_moveIcon)
            return;
        if (_bShake)
            Hud.Jolt();
        _iconSprite.Depth += LandedDepth;
        // The callback runs before the icon is destroyed.
        _landed?.Invoke();
        if (_bAnimEndDelete)
            Object.Destroy();
    }
}
