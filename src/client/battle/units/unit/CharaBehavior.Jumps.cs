/*
 * Advances movements that last over several frames, each with a start method that fills its fields
 * and an update method that takes the frame's dt. Jumps live in _jumpWork: the setJump forms go
 * through BeginJump, updateJump moves the time on, and updateJump_position turns a rate from 0 to
 * 1 into height and place. A free jump skips that path and leaves the work to its controller. A
 * slide or a turn to the front first brings a jumping unit down through DropFromJump.
 */
using System.Numerics;

namespace Veylorn;

// Moves that run with the frames: jumps, the entrance, the slide off the field and the turn to the front.
public sealed partial class CharaBehavior
{
    /// <summary>An entering body stays unseen until its clip has put it in place.</summary>
    const float AppearDelay = 0.06f;

    bool _isEnableAppearScaleSet, _isFalback, _isFaceFront;
    string _appearMotionName = "";
    float _appearCount, _FallbackTime, _FallbackMaxTime, _fallbackStartX, _FaceFrontTime, _pastDirectionSpeed;

    public bool isJumpNoDamage => _jumpWork._nNoDamage > 0;

    /// <summary>On the spot.</summary>
    /// <param name="pass_time">Above 0 the jump has begun already, and waits for nothing.</param>
    /// <param name="nodamage">Seconds in which only skills hurt.</param>
    public void setJump(float all_time, float max_height, float pass_time = 0, float nodamage = 0, rateCtrl? func = null) =>
        BeginJump(new() { _fJumpAllTime = all_time, _fJumpMaxHeight = max_height, _fJumpPassTime = pass_time, _nNoDamage = nodamage, _funcRateCtrl = func });

    /// <summary>To a place, or after a unit for as long as that lives.</summary>
    public void setJump(float all_time, float max_height, Vector3 pos, CharaBehavior? chara = null, Vector3 chara_offset = default, float pass_time = 0,
        float nodamage = 0, rateCtrl? func = null) => BeginJump(new()
        {
            _fJumpAllTime = all_time, _fJumpMaxHeight = max_height, _fJumpPassTime = pass_time, _nNoDamage = nodamage, _funcRateCtrl = func,
            _bSetjumpTarget = true, _posJumpTarget = pos, _targetChara = chara, _targetCharaOffset = chara_offset,
        });

    public void setFreejump(freeJumpCtrl? jump_ctrl, object? obj)
    {
        // Without a controller the call is ignored and a running jump goes on.
        if (jump_ctrl is not null)
            _jumpWork = new() { _bJump = true, _posJumpStart = Position, _funcFreeCtrl = jump_ctrl, _objFree = obj };
    }

    /// <summary>Lands at once where the jump would have ended.</summary>
    public void forceFinishJump()
    {
        if (!isJump)
            return;
        (_jumpWork._bJump, _jumpWork._nNoDamage, _jumpWork._fJumpRate, _bOnceEndJump) = (false, 0, 1, true);
        // A rate of 1 puts the body back at its default height and the unit on its target, if it
        // has one. The wall check has to come after that, as it needs the final place.
        updateJump_position(1);
        checkPushWall();
    }

    /// <summary>The same, but a free jump's controller has the last word.</summary>
    public void jumpForceEnd()
    {
        // True here, where updateJump passes false, so the controller can tell a forced end. Its
        // answer isn't read, but what it changes in the jump is kept.
        var end = true;
        if (isJump)
            _jumpWork._funcFreeCtrl?.Invoke(_jumpWork._objFree, ref _jumpWork, ref end);
        forceFinishJump();
    }

    public void SetAppearAnimeNotSetScale(string motionName)
    {
        (_isEnableAppearAnim, _isEnableAppearScaleSet, _appearMotionName, _appearCount) = (true, false, motionName, 0);
        _statusGage?.UpdatePosition(GaugePlace, _index, false);
        SetMotion(motionName, 1, 1, 0, 1, false);
    }

    public void SetAppearAnime(string motionName)
    {
        // Must come first, since it clears the scale flag that the next line sets.
        SetAppearAnimeNotSetScale(motionName);
        (_isEnableAppearScaleSet, Object.LocalScale) = (true, Vector3.Zero);
    }

    /// <summary>Slides off the field on its own side.</summary>
    public void startFallback(float time, int type)
    {
        // A second call during a slide is ignored. A time of 0 or less becomes half a second.
        if (_isFalback)
            return;
        (_isFalback, _fallbackStartX, _FallbackTime, _FallbackMaxTime) = (true, Position.X, 0, time > 0 ? time : 0.5f);
        DropFromJump();
    }

    public void startFaceFront(float time)
    {
        if (_isFaceFront || charaMat is not { } material)
            return;
        DropFromJump();
        (_isFaceFront, _FaceFrontTime, _pastDirectionSpeed) = (true, time, material.DirectionSpeed);
    }

    /// <summary>
    /// The first test is a range, so it depends on the order of the enum: a state inserted between
    /// Guard and Dead would block jumps too.
    /// </summary>
    static bool KeepsFromJumping(eCharaState state) => state is (>= eCharaState.Guard and <= eCharaState.Dead) or eCharaState.Win or eCharaState.Skill;

    void BeginJump(sJumpWork jump)
    {
        // A jump with 0.5 of 2 seconds behind it starts at rate 0.25. A length of 0 counts as
        // complete, which also prevents a division by zero.
        jump._fJumpRate = jump._fJumpAllTime == 0 ? 1 : Math.Clamp(jump._fJumpPassTime / jump._fJumpAllTime, 0, 1);
        _jumpWork = jump with { _bJump = true, _posJumpStart = Position, _fJumpAllTime = jump._fJumpAllTime < 0 ? 0.1f : jump._fJumpAllTime };
        updateJump_position(jump._fJumpRate);
    }

    /// <summary>Turns a jump into the second half of one that ends where the unit is.</summary>
    void DropFromJump()
    {
        const float secondsPerHeight = 0.2f;
        // At height 1 this makes a jump of 0.2 seconds with 0.1 already passed. Its rate of 0.5 is
        // the top of the arc, so the body starts at its present height and only falls. The passed
        // time also keeps updateJump from holding the drop back. At height 0 there is nothing to
        // fall, and the jump just ends.
        if (isJump && Math.Abs(_fJumpHeight * secondsPerHeight) is > 0 and var time)
            setJump(time, _fJumpHeight, Position, pass_time: time / 2, nodamage: time / 2);
        else
            forceFinishJump();
    }

    void updateJump(float dt)
    {
        ref var jump = ref _jumpWork;
        if (!jump._bJump)
            return;
        if (jump._funcFreeCtrl is { } control)
        {
            // The controller alone decides when a free jump is over; the timing and the waiting
            // below don't apply to it.
            var end = false;
            control(jump._objFree, ref jump, ref end);
            jump._bJump &= !end;
            return;
        }
        // These states only delay a jump that hasn't begun. Once time has passed it runs on,
        // whatever the unit does.
        if (jump._fJumpPassTime <= 0
            && (KeepsFromJumping(_state) || KeepsFromJumping(_isStateReq) || _isStateReq == eCharaState.Disappear || _bSkillAction || _isFalback || _isFaceFront))
            return;
        jump._nNoDamage -= dt;
        jump._fJumpPassTime += dt;
        // A jump of length 0 fails this test and lands in its first step.
        if (jump._fJumpAllTime > 0 && jump._fJumpPassTime <= jump._fJumpAllTime)
        {
            updateJump_position(jump._fJumpRate = jump._fJumpPassTime / jump._fJumpAllTime);
            return;
        }
        AnnounceMopUpTarget();
        forceFinishJump();
    }

    void updateJump_position(float rate)
    {
        ref var jump = ref _jumpWork;
        // The controller may bend the timing, but a result above 1 is cut to 1.
        rate = Math.Min(1, jump._funcRateCtrl?.Invoke(rate) ?? rate);
        // With a maximum of 2, rate 0.5 gives height 2 and rate 0.25 about 1.41. From 1 on it is
        // exactly 0, which the rounded sine would miss.
        _fJumpHeight = rate < 1 ? MathF.Sin(rate * MathF.PI) * jump._fJumpMaxHeight : 0;
        // Only the body rises, while the unit's own Y stays. A unit scaled to zero, as
        // SetAppearAnime leaves it, is passed over.
        if (BodyTransform is { } body && Object.LocalScale.Y != 0)
            body.Position = body.Position with { Y = _fDefaultBodyY + _fJumpHeight };
        if (!jump._bSetjumpTarget)
            return;
        // The target place is renewed while the unit followed is alive; after its death the jump
        // ends at the last one.
        if (jump._targetChara && jump._targetChara.IsAlive)
            jump._posJumpTarget = checkFieldPos(jump._targetChara.Position + jump._targetCharaOffset);
        Position = Vector3.Lerp(jump._posJumpStart, jump._posJumpTarget, rate) with { Y = Position.Y };
    }

    void updateAppearAnim(float dt)
    {
        if (!_isEnableAppearAnim)
            return;
        _isEnableAppearAnim = isMotionPlaying(_appearMotionName);
        if (_isEnableAppearScaleSet)
            _appearCount += dt;
        // A clip that ends before the delay is over also brings the size back, or the unit would
        // stay unseen.
        if (_isEnableAppearScaleSet && (_appearCount >= AppearDelay || !_isEnableAppearAnim))
            (_isEnableAppearScaleSet, Object.LocalScale) = (false, Vector3.One);
        // A clip that holds its last pose would lie over all later ones.
        if (!_isEnableAppearAnim)
            stopMotion(_appearMotionName);
    }

    void updateFallback(float dt)
    {
        const float beyondTheField = 6;
        if (!_isFalback)
            return;
        var share = (_FallbackTime += dt) / _FallbackMaxTime;
        // Forward points at the foe, so the minus sends a player's unit towards higher X and
        // others towards lower X. At share 1 it has moved the field's length plus 6.
        Position = Position with { X = _fallbackStartX - Forward * share * (Arena.Length + beyondTheField) };
        _isFalback = share < 1;
    }

    void updateFaceFront(float dt)
    {
        const float nearEnough = 0.1f;
        if (!_isFaceFront || charaMat is not { } material)
            return;
        _isFaceFront = Math.Abs(material.GetCurrentDirection() - CharaMaterial.GetDirection(_type)) > nearEnough;
        // For a turn of 0.5 seconds a frame of 0.02 sets 0.04; without a time it is 1. Once the
        // direction is near enough, the speed saved by startFaceFront returns.
        material.DirectionSpeed = !_isFaceFront ? _pastDirectionSpeed : _FaceFrontTime > 0 ? dt / _FaceFrontTime : 1;
        FaceFront();
    }
}
