/*
 * Moves through the states Begin, Opening, Charging and Released, with OnExec doing the work of
 * one state a step. The touch callback just sets a flag, which Charge reads in a later step. A
 * derived class supplies OnAttack, which Shoot calls with the time held at release, and gets its
 * numbers from StrengthAfter. OnDestroy takes away the listener and the aura, in whatever state
 * the skill ends.
 */
using System.Numerics;
using static Veylorn.CharaBehavior.eTouchPanelCallbackType;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>The unit gathers power until the player touches it, and strikes the harder the longer that took. An enemy lets go at once.</summary>
public abstract class btlSkillChargeBase : btlSkillCtrlBase
{
    enum State { Begin, Opening, Charging, Released }

    protected readonly record struct Strength(float Rate, float Push, long Flags, bool IsFull);

    /// <summary>Seconds since the step began.</summary>
    protected float _timeCounter;

    State _state;
    SceneObject? _chargeEffect;
    float _chargeTime, _maxChargeTime;
    bool _isTouchChara, _showsFull;

    string ShootMotion => "SkillChargeTouch0_" + SkillUtil.str0;

    public override void OnExec(SkillStep step)
    {
        _timeCounter += Time.Step;
        switch (_state)
        {
            case State.Begin:
                ShowAura(Effect(SkillUtil.str4, "Prefab/BE_Aura_Charge_a"));
                _state = State.Opening;
                break;
            case State.Opening when step.motionEnd:
                if (_attacker.IsPlayer)
                    _attacker.addListenerDown(TouchPanelCallback_Down, kSkill);
                Play("SkillChargeTouch1_" + SkillUtil.str1);
                _state = State.Charging;
                break;
            case State.Charging:
                Charge(step);
                break;
            case State.Released:
                Shoot(step);
                break;
        }
    }

    public override void OnDestroy()
    {
        _attacker.deleteListenerDown(TouchPanelCallback_Down, kSkill);
        ShowAura("");
    }

    /// <summary>
    /// This is when the highest level is reached: 4 levels of 0.5 seconds take 2 seconds.
    /// </summary>
    protected override void OnStart() => _maxChargeTime = SkillUtil.skillparam3 * SkillUtil.skillparam4;

    protected abstract void OnAttack(float chargeTime);

    /// <summary>It gains a level every skillparam3 seconds, up to skillparam4.</summary>
    protected Strength StrengthAfter(float seconds)
    {
        var s = SkillUtil;
        // With 0.5 seconds a level and 4 levels, 1.2 seconds give level 2, and 2 seconds or more
        // give 4, which is full. A full charge swaps skillparam5 for skillparam6 as push and adds
        // skillflag1. A level length of 0 or less keeps the level at 0.
        var level = s.skillparam3 > 0 ? Math.Min((int)(seconds / s.skillparam3), (int)s.skillparam4) : 0;
        var isFull = level >= (int)s.skillparam4;
        return new(s.skillparam1 + s.skillparam2 * level, isFull ? s.skillparam6 : s.skillparam5, s.DrawnFlags(s.skillflag) | (isFull ? s.skillflag1 : 0), isFull);
    }

    void Charge(SkillStep step)
    {
        if (!_showsFull && _timeCounter >= _maxChargeTime)
        {
            _showsFull = true;
            ShowAura(Effect(SkillUtil.str5, "Prefab/BE_Aura_Charge_b"));
        }
        // An enemy passes here in its first charging step, so its charge is about as long as the
        // opening motion, which the counter includes.
        if (_attacker.IsPlayer && !_isTouchChara)
            return;
        Play(ShootMotion);
        ShowAura("");
        // Only the shot's own action event lets it go, not one of the motions before.
        (_chargeTime, _state, step._bAttackReq) = (_timeCounter, State.Released, false);
    }

    void Shoot(SkillStep step)
    {
        var plays = _attacker.isMotionPlaying(ShootMotion);
        // It strikes at the action event or, if the motion stops without one, at that point, so
        // the blow isn't lost. The act is reported before OnAttack runs.
        if (!step._bAttack && (!plays || step._bAttackReq))
        {
            step.Acted();
            OnAttack(_chargeTime);
        }
        // The step ends with the motion, not with the blow.
        if (!plays)
            step.ActedAndEnd();
    }

    /// <summary>
    /// Once set the flag stays set; touches before Charging, or on anything but the unit itself,
    /// don't count.
    /// </summary>
    void TouchPanelCallback_Down(CharaBehavior.eTouchPanelCallbackType type, CharaBehavior? targetChara, Vector3 groundPos) =>
        _isTouchChara |= _state == State.Charging && targetChara == _attacker;

    void Play(string motion) => _attacker.SetMotion(motion, 0, 1, 0, 1, bCross: false);

    void ShowAura(string effect)
    {
        BattleEffectManager.FadeOut(_chargeEffect);
        _chargeEffect = MakeEffect(effect).Hang(_attacker.Object, GroundManager._vOffsetEffectBack);
    }
}
