/*
 * Turns a unit's state into the name of a clip and plays that clip. SetState picks the motion,
 * GetMotionName resolves its name (an overwrite first, then the changed form, then the plain
 * name), Prepare looks the clip up and keeps it in _animState, and Play fades it in. The methods
 * that shift time or speed act on _animState, so they must follow the call that started the clip.
 * reqState only notes a wish, while SetMotion plays a clip without touching _state. A skill's
 * finishing motion runs on layer 1 until it ends or is stopped.
 */
using static Veylorn.eCharaMotionState;

namespace Veylorn;

// The unit's state and the clip that shows it.
public sealed partial class CharaBehavior
{
    const float UsualFade = 0.3f, LongFade = Constants.MOTION_FADE_TIME;

    /// <summary>
    /// The names are looked up by the enum's number, so the motions other than MotionNone must
    /// count up from 0 without gaps. This field must also stand above the Ex table, which is built
    /// from it: static initializers run in textual order.
    /// </summary>
    static readonly string[] strCharaMotionState = [.. Enum.GetValues<eCharaMotionState>().Where(motion => motion != MotionNone).Select(motion => $"{motion}")];

    /// <summary>A changed form strikes and shoots in its own way.</summary>
    static readonly string[] strCharaMotionStateEx =
        [.. strCharaMotionState.Select((name, i) => (eCharaMotionState)i is (>= MotionAttack and <= MotionSpShot) or MotionExtra ? name + "Ex" : name)];

    /// <summary>By <see cref="eCharaState"/>.</summary>
    static readonly eCharaMotionState[] FirstMotions =
    [
        MotionWalk, MotionWait, MotionAttack, MotionSpAttack, MotionShot, MotionSpShot, MotionGuard, MotionStun, MotionColliHit, MotionDamageS, MotionDamageL,
        MotionDead, MotionEscape, MotionWin, MotionSkill, MotionSkillAccumulate, MotionExtra,
    ];

    /// <summary>
    /// Clip names that replace the usual one for a motion, one per motion; a later entry for the
    /// same motion replaces the earlier.
    /// </summary>
    readonly Dictionary<eCharaMotionState, string> _normalMotionOverWriteData = [];
    bool _isSkillFinishMotion;

    /// <summary>Seconds that the clip which was started last has left.</summary>
    public float MotionTimeLeft => _animState is { } clip ? clip.Length - clip.Time : 0;

    public static string getCharaMotionStateName(eCharaMotionState motion) => motion == MotionNone ? nameof(MotionNone) : strCharaMotionState[(int)motion];
    public static string getCharaMotionStateNameEx(eCharaMotionState motion) => motion == MotionNone ? nameof(MotionNone) : strCharaMotionStateEx[(int)motion];
    /// <summary>
    /// The cast to uint turns a negative state into a huge number, so one comparison rejects both
    /// ends of the range with MotionNone.
    /// </summary>
    public static eCharaMotionState getFirstMotionState(eCharaState state) => (uint)state < FirstMotions.Length ? FirstMotions[(int)state] : MotionNone;
    public static string GetOverWriteNomalMotionName(string motName) => "OW_" + motName;

    /// <summary>
    /// The Ex name is taken only if the body has a clip of that name. A changed form asked for
    /// MotionAttack gets MotionAttackEx, or MotionAttack where that clip is lacking; MotionWait
    /// reads the same in both tables.
    /// </summary>
    public string GetCharaMotionStateName(eCharaMotionState motion) =>
        _charaStatus is { isChangedForm: false } or { isChangedForm2: true } || charaAnim?[getCharaMotionStateNameEx(motion)] is null
            ? getCharaMotionStateName(motion) : getCharaMotionStateNameEx(motion);

    /// <summary>
    /// An overwrite wins over the changed form's name; one stored as an empty string is passed
    /// over.
    /// </summary>
    public string GetMotionName(eCharaMotionState motion) =>
        _normalMotionOverWriteData.GetValueOrDefault(motion) is { Length: > 0 } other ? other : GetCharaMotionStateName(motion);

    public void SetNormalMotionOverWrite(eCharaMotionState state, string motionName) => _normalMotionOverWriteData[state] = motionName;
    public bool IsOverWriteNomalMotion(eCharaState state) => _normalMotionOverWriteData.ContainsKey(getFirstMotionState(state));

    public void ClearNormalMotionOverWrite()
    {
        _normalMotionOverWriteData.Clear();
        // The fixed facing is released together with the overwrites, so a caller that wants to
        // keep it must set it again.
        MoveDirFixed = false;
    }

    /// <summary>The unit takes the state up in its next step, whatever it is doing.</summary>
    public void reqState(eCharaState state) => reqStateSpeed(state, 1);
    /// <summary>
    /// One request is held at a time: a second one before the first is taken up replaces both state
    /// and speed.
    /// </summary>
    public void reqStateSpeed(eCharaState state, float speed) => (_isStateReq, _fSpeedStateReq) = (state, speed);

    /// <summary>A state whose clip the body lacks is not entered, unless it is the unit's end.</summary>
    public void SetState(eCharaState next_state, int layer = 0, float weight = 1)
    {
        // Only a player's unit changes its pose at low life; other units, and all other states, go
        // by the FirstMotions table.
        var motion = next_state switch
        {
            eCharaState.Walk when IsPlayer && isWarnLife => MotionWalkWarn,
            eCharaState.Wait when IsPlayer && isWarnLife => MotionWaitWarn,
            _ => getFirstMotionState(next_state),
        };
        if (HasPlayer() && Prepare(GetMotionName(motion), layer, weight, next_state == eCharaState.Guard ? QuickMotion : 1) is { } clip)
        {
            // A walk that is taken up again goes on in its stride.
            if (next_state != eCharaState.Walk)
                clip.Time = 0;
            // In the last case a full weight cuts straight to the clip, while a weight of 0.5
            // blends in over LongFade.
            var (fade, resetDelay, weaponFade) = next_state switch
            {
                eCharaState.Walk or eCharaState.Wait or eCharaState.Attack or eCharaState.Shot or eCharaState.Win => (UsualFade, LongFade, UsualFade),
                eCharaState.Stun => (LongFade, UsualFade, LongFade),
                _ => (weight >= 1 ? 0 : LongFade, LongFade, 0),
            };
            // Play must run before _state changes below: it reads the state being left to decide
            // whether a skill's events need a delayed reset.
            Play(clip, fade, resetDelay);
            ResetProps(weaponFade);
        }
        else if (next_state is not (eCharaState.Dead or eCharaState.Disappear))
            return;
        (_state, _motionState) = (next_state, motion);
        if (next_state == eCharaState.Walk)
            _charaStatus?.UpdateWalkRate();
    }

    /// <param name="time_rate">Where the clip begins, as a share of its length.</param>
    public void SetState(eCharaState next_state, int layer, float weight, float time_rate, float? speed_rate = null)
    {
        // This call comes first because it sets _animState and resets time and speed; the share
        // and speed given here then override those. A share of 0.5 puts a clip of 2 seconds at 1
        // second.
        SetState(next_state, layer, weight);
        _animState?.Share = time_rate;
        _animState?.Speed = speed_rate ?? _animState.Speed;
    }

    public void SetStateSpeed(eCharaState next_state, float speed_rate)
    {
        SetState(next_state);
        _animState?.Speed = speed_rate;
    }

    /// <summary>
    /// Goes through SetState again, so the clip is chosen anew; replayState merely rewinds the clip
    /// already in _animState.
    /// </summary>
    public void RestartState() => SetState(_state);
    public void replayState() => nowStateSetTime(0);
    public void nowStateSetTime(float time) => _animState?.Time = time;

    /// <summary>Also true while the unit is in another state: then it is busy with that.</summary>
    public bool isStatePlaying(eCharaState state) => state != _state || isMotionPlaying(GetCharaMotionStateName(getFirstMotionState(state)));

    /// <summary>A clip that holds its last pose has ended, too.</summary>
    public bool isMotionPlaying(string name) => charaAnim is { IsLive: true } player && player[name] is { IsPlaying: true } clip
        && !(clip.Wrap == ClipWrap.Hold && (clip.Speed < 0 ? clip.Time <= 0 : clip.Time >= clip.Length));

    public void stopMotion(string name) => charaAnim?.Stop(name);

    /// <summary>Plays a clip and leaves the state as it is.</summary>
    public void SetMotion(string motionName, int layer, float weight, float time_rate, float speed_rate, bool bCross)
    {
        if (Prepare(motionName, layer, weight, speed_rate) is not { } clip)
            return;
        clip.Share = time_rate;
        // Without bCross the fade is 0, which also rules out the delayed reset in Play.
        Play(clip, bCross ? LongFade : 0, LongFade);
        ResetProps(0);
    }

    public void SetMotionState(eCharaMotionState next_motion, int layer, float weight, float time_rate, float speed_rate, bool bCross)
    {
        // The name comes from the form alone; overwrites set by SetNormalMotionOverWrite are not
        // consulted here.
        SetMotion(GetCharaMotionStateName(next_motion), layer, weight, time_rate, speed_rate, bCross);
        _motionState = next_motion;
    }

    public void SetMotionStateSpeed(eCharaMotionState next_motion, float speed_rate, bool bCross) => SetMotionState(next_motion, 0, 1, 0, speed_rate, bCross);

    /// <summary>Plays a clip that belongs to no state.</summary>
    public void SetExtraState(string animName, float fadeTime)
    {
        if (HasPlayer() && Prepare(animName, 0, 1, 1) is { } clip)
        {
            clip.Time = 0;
            Play(clip, fadeTime, LongFade);
        }
        // Set after Play, which still needs the old state, and set even if no clip was found.
        _state = eCharaState.None;
    }

    /// <summary>The motion with which a skill dies away lies over the ordinary ones.</summary>
    public void StartSkillFinishMotion()
    {
        // With a finishing clip the laser flags stay as they are until StopSkillFinishMotion
        // clears them; without one they are cleared at once.
        _isSkillFinishMotion = !string.IsNullOrEmpty(SkillFinishMotionName);
        if (_isSkillFinishMotion)
            SetMotion(SkillFinishMotionName, 1, 1, 0, 1, false);
        else
            _isLaserInvincible = _isLaserSkillMotion = false;
    }

    public bool IsPlaySkillFinishMotion() => _isSkillFinishMotion && isMotionPlaying(SkillFinishMotionName);

    public void StopSkillFinishMotion()
    {
        // The clip has to be stopped before the name is emptied, since the name is what finds it.
        if (_isSkillFinishMotion)
            stopMotion(SkillFinishMotionName);
        SkillFinishMotionName = "";
        _isSkillFinishMotion = _isLaserInvincible = _isLaserSkillMotion = false;
    }

    public void setCharaMotionEvent(Component motionEvent) => _charaMotionEvent = motionEvent as CharaMotionEvent;

    /// <summary>
    /// The first two characters of the clip's file name are cut off, whatever they are, and the
    /// rest must equal name: "r_run" matches "run". An empty name accepts a file name of two or
    /// more characters.
    /// </summary>
    public bool isMotionGoTime(string name) => (AnimFileData ?? _charaMotionEvent?.Get<AnimationFileData>()) is { } files && _animState is { } clip
        && files.getAnimationFilename(clip.Name) is { Length: >= 2 } file && (string.IsNullOrEmpty(name) || file.AsSpan("r_".Length).SequenceEqual(name));

    public bool setMotionGoTime(string name, float time)
    {
        if (!isMotionGoTime(name))
            return false;
        nowStateSetTime(time);
        return true;
    }

    internal void SetWalkSpeed(float speed)
    {
        // Both walking clips get the speed, so it holds whichever of them low life selects.
        charaAnim?[nameof(MotionWalk)]?.Speed = speed;
        charaAnim?[nameof(MotionWalkWarn)]?.Speed = speed;
    }

    void UpdateSkillFinishMotion()
    {
        // Polled in each step: once the clip has ended, or rests on its last pose, the motion is
        // stopped and its flags are cleared.
        if (_isSkillFinishMotion && !IsPlaySkillFinishMotion())
            StopSkillFinishMotion();
    }

    /// <summary>Standing and walking look otherwise once life is low.</summary>
    void RenewPose()
    {
        if (IsPlayer && _state is eCharaState.Walk or eCharaState.Wait)
            RestartState();
    }

    static bool isResetParameterDelay(eCharaState state) => state is eCharaState.None or eCharaState.Skill or eCharaState.SkillAccumulate;

    bool HasPlayer()
    {
        if (!charaAnim)
            DebugUtils.LogError($"[CharaBehavior:{Name} Animation Instance is NULL");
        return charaAnim;
    }

    ClipState? Prepare(string name, int layer, float weight, float speed)
    {
        // The events' parameters are reset before the new clip is looked up, thus also when the
        // name finds nothing and _animState becomes null.
        _charaMotionEvent?.resetParameter();
        _animState = charaAnim?[name];
        // A clip that is already playing keeps its present weight, so that a cross-fade carries on
        // from there instead of jumping.
        if (_animState is { } clip)
            (clip.Layer, clip.Weight, clip.Speed, charaAnim!.InSteps) = (layer, clip.IsPlaying ? clip.Weight : weight, speed, _animPhisics);
        return _animState;
    }

    void Play(ClipState clip, float fade, float resetDelay)
    {
        // A negative fade counts as 0, an immediate cut.
        charaAnim?.CrossFade(clip.Name, Math.Max(0, fade));
        // The events of a skill's clip still come while it fades out.
        if (fade > 0 && clip.Wrap == ClipWrap.Loop && isResetParameterDelay(_state))
            _charaMotionEvent?.setResetParameterDelay(resetDelay);
    }

    void ResetProps(float seconds)
    {
        WeaponModelCtrl1.ResetWeaponScale(seconds);
        WeaponModelCtrl2.ResetWeaponScale(seconds);
        ModelEffectCtrl.ReestHide_OnChangeAnim();
    }
}
