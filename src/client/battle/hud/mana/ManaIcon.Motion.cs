/*
 * Moves one mana orb by a state machine: MoveTo and the leaving methods choose a mode through
 * Begin, and OnFrame runs that mode's step once the wait is over. With _animFlag set an orb flies,
 * lands and rests in Standby; arriving clears the flag, so later moves slide. The leaving modes
 * end in DestroyIcon by way of EndIf. Begin records the start and clears clock and wait, so a
 * move's own values must be set after it.
 */
using System.Numerics;

namespace Veylorn;

// An orb on its way: into the gauge, along it, and out of it.
public sealed partial class ManaIcon
{
    const float FlightSeconds = 1, SlideSeconds = 0.5f, LandingSeconds = 0.2f, ToCharaSeconds = 0.3f, HopSeconds = 1, Spin = 500;

    eMode _iconMode;
    /// <summary>
    /// The first two are in the parent's space, _eraseStartPos in world space for Hop and Drop.
    /// </summary>
    Vector3 _startPos, _targetPos, _eraseStartPos;
    float _moveWaitTime, _moveTime, _fallDir, _fallSpeed;
    bool _animFlag, _reqSound;
    CharaBehavior? _targetChara;

    public bool IsMoveAnim() => _iconMode == eMode.MoveAnimation;
    public bool IsStandby() => _iconMode == eMode.Standby;

    public void MoveTo(Vector3 slot, int index, float waitTime)
    {
        _gageIndex = index;
        // One that is under way must not go on to a slot that is no longer its own.
        if (IsStandby() && Vector3.Distance(Object.LocalPosition, slot) < 1)
            return;
        Begin(_animFlag ? eMode.MoveAnimation : eMode.MoveLinear);
        (_targetPos, _moveWaitTime, _reqSound) = (slot, waitTime, _animFlag);
    }

    /// <summary>Shrinks away.</summary>
    public void Erase() => Leave(eMode.Disappear);

    /// <summary>Hops off the gauge.</summary>
    public void Erase2() => Leave(eMode.Disappear2);

    public void Fall(float dir, float speed = 1)
    {
        Leave(eMode.Fall);
        (_fallDir, _fallSpeed) = (dir, speed);
    }

    public void MoveToChara(CharaBehavior unit)
    {
        // Its own place is the first target, so an orb whose unit is already gone stays put while
        // it shrinks.
        Leave(eMode.MoveToChara);
        (_targetChara, _targetPos) = (unit, _startPos);
    }

    void Leave(eMode mode)
    {
        endManaAnimEffect();
        SetActiveEffect(false);
        Begin(mode);
    }

    void Begin(eMode mode)
    {
        _iconMode = mode;
        _moveTime = 0;
        _moveWaitTime = 0;
        _startPos = Object.LocalPosition;
        _eraseStartPos = Object.Position;
    }

    protected override void OnFrame()
    {
        if (_moveWaitTime > 0)
        {
            _moveWaitTime -= Time.Delta;
            return;
        }
        _moveTime += Time.Delta;
        switch (_iconMode)
        {
            case eMode.Standby: Pulse(); break;
            case eMode.MoveLinear: Slide(); break;
            case eMode.MoveAnimation: Fly(); break;
            case eMode.Scale: Land(); break;
            case eMode.Disappear: Shrink(); break;
            case eMode.Disappear2: Hop(); break;
            case eMode.Fall: Drop(); break;
            case eMode.MoveToChara: SeekUnit(); break;
        }
    }

    /// <summary>
    /// Sets the scale as well, since a landing cut short may have left another.
    /// </summary>
    void Slide()
    {
        (Object.LocalPosition, Object.LocalScale) = (Vector3.Lerp(_startPos, _targetPos, Math.Min(1, _moveTime / SlideSeconds)), Vector3.One);
        if (_moveTime >= SlideSeconds)
            _iconMode = eMode.Standby;
    }

    void Fly()
    {
        if (_reqSound)
            Sfx.Play("SE_BATTLE_ITEM");
        _reqSound = false;
        var (place, scale) = Hud.Arc(_startPos, _targetPos, Math.Min(1, _moveTime / FlightSeconds));
        (Object.LocalPosition, Object.LocalScale, Object.LocalAngles) = (place, new(scale), new(0, 0, _moveTime * Spin));
        if (_moveTime < FlightSeconds)
            return;
        (Object.LocalPosition, Object.LocalRotation, _animFlag) = (_targetPos, Quaternion.Identity, false);
        Begin(eMode.Scale);
        Hud.Jolt();
    }

    void Land()
    {
        var isOver = _moveTime >= LandingSeconds;
        // Swells along half a sine wave: 1.2 after 0.1 seconds, back to 1 after 0.2.
        Object.LocalScale = new(isOver ? 1 : 1 + 0.2f * MathF.Sin(_moveTime / LandingSeconds * MathF.PI));
        if (isOver)
            _iconMode = eMode.Standby;
    }

    void Shrink()
    {
        // The step is per frame, not per second: from 1 it takes about ten frames. Max keeps the
        // scale from going negative, which would mirror the orb.
        Object.LocalScale = Vector3.Max(Object.LocalScale - new Vector3(0.1f, 0.1f, 0), Vector3.Zero);
        EndIf(Object.LocalScale.X <= 0 || Object.LocalScale.Y <= 0);
    }

    void Hop()
    {
        var share = _moveTime / HopSeconds;
        // The orb is highest at a third of the time, back at its starting height at two thirds,
        // and one unit below it at the end.
        Object.Position = _eraseStartPos + new Vector3(share, MathF.Sin(share * 1.5f * MathF.PI), 0);
        EndIf(share >= 1);
    }

    void Drop()
    {
        // Speed hastens the fall without changing its curve: at speed 1 and direction 1, half a
        // second gives half a unit sideways and one down.
        var way = _moveTime * _fallSpeed;
        Object.Position = _eraseStartPos + new Vector3(way * _fallDir, -4 * way * way, 0);
        // The interface's camera sees from -1 to 1.
        EndIf(Object.Position.Y < -1.1f);
    }

    void SeekUnit()
    {
        // The unit may move, so its place is read again each frame; once it is gone, the last one
        // serves.
        if (_targetChara)
            _targetPos = Object.Parent!.ToLocal(Hud.ToGui(_targetChara.Object.Position));
        // Falls from 1 to 0 as a cosine, so the orb starts slowly and arrives fast: at 0.15
        // seconds rest is 0.71 and the scale 0.91. Max covers a frame that comes after the end.
        var rest = Math.Max(0, MathF.Cos(_moveTime / ToCharaSeconds * MathF.PI / 2));
        (Object.LocalPosition, Object.LocalScale) = (Vector3.Lerp(_targetPos, _startPos, rest), new(0.7f + 0.3f * rest));
        EndIf(_moveTime >= ToCharaSeconds);
    }

    void EndIf(bool isOver)
    {
        if (isOver)
            DestroyIcon();
    }
}
