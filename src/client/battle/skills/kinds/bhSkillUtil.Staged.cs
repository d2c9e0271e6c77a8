/*
 * Runs the skill kinds that last over many steps: a charge or warning handed to a controller
 * object, two modes that fire at foes inside a circle, and a stance that strikes back. The two
 * firing kinds fill _mode with their limits and their attack and then call Aim, which passes the
 * time, picks a target and calls back through Fire. Each attack reports to Fired, which raises
 * _numCounter and starts the pause in _timeCounter. IsTimeUp and IsSpent read the counters to end
 * the mode, and EndMode takes back the tap listener and the range markers.
 */
using System.Numerics;
using static Veylorn.CharaBehavior.eTouchPanelCallbackType;
using static Veylorn.SkillScene;

namespace Veylorn;

// Kinds that put their user into a mode: it charges, aims where the player taps, or waits to strike back.
public sealed partial class bhSkillUtil
{
    /// <summary>A mode in which the user fires at foes inside a circle. A limit of 0 or less is none.</summary>
    readonly record struct AimedMode(float Circle, float TimeLimit, int CountLimit, string Stance, Action<bhSkillUtil, CharaBehavior> Fire);

    const string ActiveRangeEffect = "Prefab/BE_Bombing_Range_b";

    /// <summary>Who was tapped since the user was last ready.</summary>
    readonly List<CharaBehavior?> _listTouchCallbackData = [];
    SceneObject? _rangeMaker, _activeRangeMaker;
    AimedMode _mode;

    bool IsTimeUp => _mode.TimeLimit > 0 && _limitTimeCounter >= _mode.TimeLimit;
    bool IsSpent => _mode.CountLimit > 0 && _numCounter >= _mode.CountLimit;

    internal void Exec_CHARGE<T>() where T : btlSkillChargeBase, new()
    {
        // The first step only creates and begins the controller; OnExec gets its first call a step
        // later.
        if (_skillCtrl is null)
            (_skillCtrl = new T()).Begin(_attacker, this);
        else
            _skillCtrl.OnExec(_step);
        if (_step._bEndReq)
            EndController();
    }

    /// <summary>
    /// It makes no controller of its own, so it does nothing while _skillCtrl is null.
    /// </summary>
    internal void Exec_WARNING() => _skillCtrl?.OnExec(_step);

    internal void Exec_MODE_LAUNCHER()
    {
        if (!_initFlag)
            _mode = new(skillparam0, skillparam5, (int)skillparam6, "SkillModeLauncher1_" + str1, static (s, foe) => s.Exec_MODE_LAUNCHER_attack(foe));
        // Aim has to run first: it passes the time and may fire, so the shot that reaches the
        // count limit ends the mode in the same step.
        if (!Aim() || IsTimeUp || IsSpent)
            EndMode();
    }

    internal void Exec_TARGET_ATTACK_REPEAT()
    {
        if (!_initFlag)
            _mode = new(skillparam6, skillparam4, (int)skillparam5, "SkillTargetAttack0_" + str0, static (s, foe) => s.Exec_TARGET_ATTACK_REPEAT_attack(foe));
        // Both calls stand outside the condition, since short-circuiting could skip the hits still
        // owed. A spent count waits for those hits, but a time limit cuts them off.
        var aims = Aim();
        var isOwed = TARGET_ATTACK_REPEAT_sub();
        if (!aims || IsTimeUp || (IsSpent && !isOwed))
            EndMode();
    }

    internal void Exec_MODE_COUNTER()
    {
        const string Motion = nameof(eCharaMotionState.MotionSkill);
        const float Delay = 0.5f;
        if (!IsFirstStep())
            PassModeTime();
        // A new strike needs the mode's time to be still running, the pause of the last strike to
        // be over and its motion to have ended.
        if (_limitTimeCounter < skillparam7 && _timeCounter <= 0 && !_attacker.isMotionPlaying(Motion) && _attacker._damagedTarget && _step.IsDue)
        {
            var blow = new Blow(Damage(skillparam1), skillparam4, SureFlags(skillflag));
            foreach (var foe in Foes().FindAll(IsInFrontBox))
                Run(CounterStrike(foe, blow, Delay));
            PlayOverStance(Motion);
            _timeCounter = skillparam8;
        }
        // A pause that is still running holds the mode open past its limit. With skillparam7 at 10
        // and skillparam8 at 2, a strike at 9.5 seconds makes the mode end at about 11.5.
        if (_timeCounter <= 0 && _limitTimeCounter >= skillparam7)
            _step.ActedAndEnd();
    }

    /// <summary>
    /// Clearing the field matters as much as OnDestroy: Exec_CHARGE begins a new controller only
    /// when it finds null here.
    /// </summary>
    void EndController()
    {
        _skillCtrl?.OnDestroy();
        _skillCtrl = null;
    }

    /// <summary>
    /// The pause counts down and stops at or just below zero, while the time spent in the mode
    /// counts up without a stop, even during a pause.
    /// </summary>
    void PassModeTime()
    {
        if (_timeCounter > 0)
            _timeCounter -= Time.Step;
        _limitTimeCounter += Time.Step;
    }

    /// <returns>False for a mode without any limit, which is over at once.</returns>
    bool Aim()
    {
        // This leaves before a listener or marker is made, and the false makes the caller end the
        // mode.
        if (_mode is { TimeLimit: <= 0, CountLimit: <= 0 })
            return false;
        var middle = CircleOf(_mode.Circle, out var radius);
        if (!IsFirstStep())
            PassModeTime();
        else if (_attacker.IsPlayer)
        {
            // Only a player's unit listens for taps and shows markers, and only the first step
            // sets them up, so that they are not added twice.
            _attacker.addListenerUp(OnTap, kSkill);
            (_rangeMaker, _activeRangeMaker) = (RangeMarker("Prefab/BE_Bombing_Range_a", middle, radius), RangeMarker(ActiveRangeName(), middle, radius));
        }
        // The stance goes on layer 0 once the skill's opening motion has ended, and is started
        // again whenever it is no longer playing.
        if (_step.motionEnd && !_attacker.isMotionPlaying(_mode.Stance))
            _attacker.SetMotion(_mode.Stance, 0, 1, time_rate: 0.2f, 1, bCross: false);
        PulseActiveRange(radius);
        // Leaving here during a pause keeps the taps in the list, so a foe tapped while the user
        // is not ready can still be fired at afterwards.
        if (IsTimeUp || IsSpent || _timeCounter > 0)
            return true;
        if (_attacker.IsPlayer)
            FireAtTapped(middle, radius);
        else if (NearestInside(middle, radius) is { } nearest)
            _mode.Fire(this, nearest);
        return true;
    }

    /// <summary>
    /// Taps are tried in the order in which they came. The first valid one starts the pause through
    /// Fired, and a pause above zero rules out the rest, which are then dropped. Taps on nothing,
    /// on the user's own side or outside the circle are passed over.
    /// </summary>
    void FireAtTapped(Vector3 middle, float radius)
    {
        foreach (var tapped in _listTouchCallbackData)
            if (_timeCounter <= 0 && tapped && tapped._type != _type && BtlHitUtil.IsHit_Circle(tapped, middle, radius, 0.5f))
                _mode.Fire(this, tapped);
        _listTouchCallbackData.Clear();
    }

    /// <summary>
    /// Squared distances give the same order as true ones. With nobody inside, MinBy gives null and
    /// Aim does not fire.
    /// </summary>
    CharaBehavior? NearestInside(Vector3 middle, float radius) =>
        Foes().Where(foe => BtlHitUtil.IsHit_Circle(foe, middle, radius, 0.5f)).MinBy(foe => Vector3.DistanceSquared(foe.Position, Position));

    /// <summary>The tap must not send the unit walking, too.</summary>
    void OnTap(CharaBehavior.eTouchPanelCallbackType type, CharaBehavior? touched, Vector3 ground)
    {
        _listTouchCallbackData.Add(touched);
        _attacker.resetRequestTarget();
    }

    /// <summary>The launcher's own marker comes only in a bundle.</summary>
    string ActiveRangeName() => SkillType == SKILL_TYPE.MODE_LAUNCHER && !BattleEffectManager.IsInBundle(str5) ? ActiveRangeEffect : Effect(str5, ActiveRangeEffect);

    /// <summary>
    /// The offset from the user is fixed when the marker is hung on it, and the scale turns a
    /// marker of radius 1 into one of the wanted radius. The result may be null.
    /// </summary>
    SceneObject? RangeMarker(string effect, Vector3 middle, float radius)
    {
        var marker = MakeEffect(effect).Hang(_attacker.Object, middle - Position);
        marker?.LocalScale = new(radius, 1, radius);
        return marker;
    }

    /// <summary>It shows while the unit is selected, and closes in when it appears.</summary>
    void PulseActiveRange(float radius)
    {
        const float Swell = 1.3f, ShrinkRate = 1.5f;
        if (!_activeRangeMaker)
            return;
        // A hidden marker is held at 1.3 times the radius, so it starts from there when it
        // appears. With a radius of 4 it begins at 5.2, shrinks by 6 a second and rests at 4 after
        // about 0.2 seconds.
        var size = _activeRangeMaker.Active ? MathF.Max(radius, _activeRangeMaker.LocalScale.X - ShrinkRate * radius * Time.Step) : Swell * radius;
        _activeRangeMaker.LocalScale = new(size, 1, size);
        _activeRangeMaker.Active = InterfaceManager.Get()?._panelCharaInfo?.GetCurrentChara() == _attacker;
    }

    void EndMode()
    {
        _step.ActedAndEnd();
        _attacker.deleteListenerUp(OnTap, kSkill);
        RemoveRangeMarkers();
    }

    /// <summary>
    /// The fields are cleared so that nothing goes on scaling a released marker. Both are null for
    /// a unit that is not the player's.
    /// </summary>
    void RemoveRangeMarkers()
    {
        BattleEffectManager.Release(_rangeMaker);
        BattleEffectManager.Release(_activeRangeMaker);
        _rangeMaker = _activeRangeMaker = null;
    }

    /// <summary>
    /// Layer 1 lets the motion play while the stance keeps layer 0.
    /// </summary>
    void PlayOverStance(string motion) => _attacker.SetMotion(motion, layer: 1, 1, 0, 1, bCross: false);

    /// <summary>
    /// Each attack given as Fire must end here; otherwise the mode would fire again in the next
    /// step and never reach its count limit.
    /// </summary>
    void Fired(string motion)
    {
        (_numCounter, _timeCounter) = (_numCounter + 1, skillparam7);
        PlayOverStance(motion);
    }

    void Exec_MODE_LAUNCHER_attack(CharaBehavior target)
    {
        var attack = getBasicSkillAttack();
        Run(AirStrike_Bomb(target, new(Share(attack, skillparam1), skillparam4, SureFlags(skillflag)), splash: Share(attack, skillparam2), bomb_radius: skillparam3,
            str3.Or("Prefab/BE_HighExplosive_a"), str4.Or(Geyser)));
        Fired("SkillModeLauncher0_" + str0);
    }

    void Exec_TARGET_ATTACK_REPEAT_attack(CharaBehavior target)
    {
        string[] effects = [str2, str3, str4];
        // With two or more names the shots take turns by _numCounter, which Fired raises only
        // afterwards. If str2 and str3 are named and str4 is empty, the shots show str2, str3,
        // str2 and so on; an empty pick falls back to str2.
        var effect = effects.Count(name => name.Length > 0) is > 1 and var named ? effects[_numCounter % named].Or(str2) : str2;
        // The first blow lands now, and the entry makes TARGET_ATTACK_REPEAT_sub deal the others,
        // the next one skillparam2 seconds later.
        _targetBehaviorCounterList.Add(new(target, skillparam2));
        Strike(target, Damage(skillparam0), 0, SureFlags(skillflag));
        ShowMinor(Effect(effect), (target.BodyTransform ?? target.Object).Position + GroundManager._vOffsetEffect, _attacker.BodyScale);
        Fired("SkillTargetAttack1_" + str1);
    }

    /// <returns>Whether hits are still owed. A unit that is gone is owed none.</returns>
    bool TARGET_ATTACK_REPEAT_sub()
    {
        if (_targetBehaviorCounterList.Count == 0)
            return false;
        var (damage, flags, hits, isOwed) = (Damage(skillparam0), DrawnFlags(skillflag), (int)skillparam1, false);
        foreach (var tracked in _targetBehaviorCounterList)
        {
            if (!tracked._behavior || tracked._counter >= hits)
                continue;
            // _counter counts only the later hits. With skillparam1 at 3 and skillparam2 at 0.2
            // they fall at about 0.2, 0.4 and 0.6 seconds, four blows with the first, and only the
            // last one pushes, by skillparam3.
            if (tracked._timer <= 0)
            {
                (tracked._counter, tracked._timer) = (tracked._counter + 1, skillparam2);
                Strike(tracked._behavior, damage, tracked._counter == hits ? skillparam3 : 0, flags, hitEffect: tracked._counter == 1 || (int)skillparam8 == 0);
            }
            tracked._timer -= Time.Step;
            isOwed |= tracked._counter < hits;
        }
        return isOwed;
    }
}
