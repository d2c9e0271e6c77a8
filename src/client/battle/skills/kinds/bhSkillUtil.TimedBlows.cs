/*
 * Holds the kinds that deal several blows over time, and the clocks behind them. The repeat and
 * rush kinds ask NextBeat in each step whether a blow is due, with one clock and count for the
 * whole skill. The area and front kinds Catch their foes first and let BeatCaught run a separate
 * clock for each. Exec_ARMOR_BREAK instead walks through the stages in _skillStatus, and keeps
 * those it seized in _targetBehaviorList for the heavy blow.
 */
using static Veylorn.SkillScene;

namespace Veylorn;

// Kinds that strike again and again, or in stages.
public sealed partial class bhSkillUtil
{
    enum BreakStage { Seize, Hold, Break, Done }

    /// <summary>A unit that is struck several times, on a clock of its own.</summary>
    sealed class TargetBehaviorCounter(CharaBehavior behavior, float timer)
    {
        public readonly CharaBehavior _behavior = behavior;
        /// <summary>
        /// Blows dealt so far; a unit whose count has reached the skill's number is skipped but
        /// stays in the list.
        /// </summary>
        public int _counter;
        /// <summary>
        /// Seconds until the next blow, which is due at zero or below.
        /// </summary>
        public float _timer = timer;
    }

    readonly List<TargetBehaviorCounter> _targetBehaviorCounterList = [];
    readonly List<CharaBehavior> _targetBehaviorList = [];
    BreakStage _skillStatus;

    internal void Exec_ATTACK_REPEAT()
    {
        // NextBeat has already raised _numCounter, so the first blow sees 1. A skillparam4 above 0
        // shows the hit effect on that blow only.
        if (NextBeat())
            AttackNear_Common(skillparam1, 0, skillflag, hitEffect: skillparam4 <= 0 || _numCounter == 1, hitEffectName: str0);
    }

    internal void Exec_KNUCKLE_RUSH()
    {
        if (!NextBeat())
            return;
        // This is the blow before the last, and it replaces the pause that NextBeat has just set.
        // With skillparam3 at 4 there are five blows, and skillparam6 is the wait between the
        // fourth and the fifth.
        if (_numCounter == (int)skillparam3 && skillparam6 > float.Epsilon)
            _timeCounter = skillparam6;
        if (BtlCharaUtil.GetDispWepKind(_attacker, WeaponKind.OTHER) == WeaponKind.FIST)
            _attacker._damageSE = IsLastBeat ? "SE_PUNCH_UPPER" : "SE_PUNCH3";
        AttackNear_Common(IsLastBeat ? skillparam4 : skillparam1, IsLastBeat ? skillparam5 : 0, skillflag, isBossRandom: false,
            hitEffect: skillparam7 <= 0 || _numCounter == 1, hitEffectName: str0);
        // The sound is meant for this blow only, so it is cleared once the blow is dealt.
        _attacker._damageSE = null;
    }

    internal void Exec_ATTACK_AREA_REPEAT()
    {
        // BeatCaught sets _bAttack, which closes the catch: whoever enters the area later is not
        // struck, and whoever was caught is struck even after leaving it.
        if (!_step._bAttack)
            Near(_attacker, Ahead(skillparam4), skillparam2).ForEach(Catch);
        BeatCaught(push: skillparam3, onlyInFront: false);
    }

    internal void Exec_ATTACK_FRONT_REPEAT()
    {
        // All foes are caught here wherever they stand, because BeatCaught tests the box in front
        // anew at each blow.
        if (!_step._bAttack)
            Foes().ForEach(Catch);
        BeatCaught(push: skillparam4, onlyInFront: true);
    }

    /// <summary>A light blow, a pause, and a heavy one that also goes through to those behind.</summary>
    internal void Exec_ARMOR_BREAK()
    {
        switch (_skillStatus)
        {
            case BreakStage.Seize when _step.IsDue:
                Seize();
                (_timeCounter, _skillStatus) = (skillparam7, BreakStage.Hold);
                // With nobody seized the skill asks to end at once, without the pause and the
                // heavy blow.
                _step._bEndReq = _targetBehaviorList.Count == 0;
                break;
            // The guard itself runs the clock, and it is evaluated only in the Hold stage.
            case BreakStage.Hold when (_timeCounter -= Time.Step) <= 0:
                _skillStatus = BreakStage.Break;
                break;
            case BreakStage.Break:
                BreakSeized();
                _skillStatus = BreakStage.Done;
                break;
            case BreakStage.Done:
                _step._bEndReq = true;
                break;
        }
    }

    /// <summary>
    /// It stays true after the last blow, which is how NextBeat stops. With skillparam3 at 2 the
    /// counts 1 and 2 are not last, and 3 is.
    /// </summary>
    bool IsLastBeat => _numCounter > (int)skillparam3;

    /// <summary>True at once, and then skillparam3 times more, skillparam2 seconds apart.</summary>
    bool NextBeat()
    {
        _timeCounter -= Time.Step;
        if (_timeCounter > 0 || IsLastBeat)
            return false;
        _timeCounter = skillparam2;
        _numCounter++;
        if (IsLastBeat)
            MarkLastStrike();
        return true;
    }

    /// <summary>
    /// A unit already in the list is left alone, so it keeps its clock and count. The timer starts
    /// below zero to make the first blow due at once.
    /// </summary>
    void Catch(CharaBehavior unit)
    {
        foreach (var caught in _targetBehaviorCounterList)
            if (caught._behavior == unit)
                return;
        _targetBehaviorCounterList.Add(new(unit, -Time.Step));
    }

    void BeatCaught(float push, bool onlyInFront)
    {
        MarkLastStrike();
        var (damage, flags) = (Damage(skillparam1), SureFlags(skillflag));
        foreach (var caught in _targetBehaviorCounterList)
        {
            if (!caught._behavior || caught._counter >= (int)skillparam6)
                continue;
            caught._timer -= Time.Step;
            if (caught._timer > 0)
                continue;
            caught._timer = skillparam5;
            // The blow is counted before the box is tested, so a foe that stands outside at its
            // beat loses that blow. With skillparam6 at 3 and skillparam5 at 0.5, the beats come
            // at about 0, 0.5 and 1 second.
            caught._counter++;
            if (!onlyInFront || IsInFrontBox(caught._behavior))
                Strike(caught._behavior, damage, push, flags, hitEffect: skillparam7 <= 0 || caught._counter == 1, str0);
        }
        _step._bAttack = true;
    }

    /// <summary>Who is within the user's reach now, the nearest first.</summary>
    List<CharaBehavior> WithinReach()
    {
        // The user's list has to be refreshed before it is read. ConvertAll then makes a new list,
        // which later refreshes do not change.
        _attacker.UpdateNearEnemyListF(_attacker.Reach);
        return _attacker._nearEnemyList.ConvertAll(static near => near.Chara);
    }

    void Seize()
    {
        if (WithinReach() is not [_, ..] near)
            return;
        var (damage, flags) = (Damage(skillparam1), DrawnFlags(skillflag));
        // MULTIHIT seizes everyone within reach, otherwise only the user's current target. That
        // target is taken to exist, since somebody is within reach.
        foreach (var target in flags.Has(ATTACK_FLAG.MULTIHIT) ? near : [GetTargetEnemy(_attacker)!])
        {
            Strike(target, damage, skillparam6, flags);
            _targetBehaviorList.Add(target);
            ShowOver(Effect(str1), target.Position with { X = BehindBody(target) }, _attacker.IsPlayer);
        }
    }

    void BreakSeized()
    {
        MarkLastStrike();
        var (damage, flags) = (Damage(skillparam2), DrawnFlags(skillflag1));
        // The seized are left out because each gets the heavy blow directly below.
        var others = Foes().FindAll(foe => !_targetBehaviorList.Contains(foe));
        foreach (var target in _targetBehaviorList.FindAll(seized => seized))
        {
            // The half length puts the near edge at the back of the target. With Forward at 1,
            // that back at X 5 and skillparam3 at 4, the middle is 7 and the strip runs from 5 to
            // 9. The sizes are made positive, as the parameters may be negative.
            var strip = new HitRect(BehindBody(target) + Forward * skillparam3 / 2, target.Position.Z, MathF.Abs(skillparam3), MathF.Abs(skillparam4));
            StrikeAll(others.FindAll(other => BtlHitUtil.IsHit_Rect(other, strip, 0.5f)), damage, skillparam5, flags);
            ShowOver(Effect(str0, "Prefab/BtEffect_SP_Shoutei_" + BlastLook("Nml")), target.Position, _attacker.IsPlayer);
            // A target that the light blow killed is not struck again, but the blow still goes
            // through to those behind it.
            if (target.IsAlive)
                Strike(target, damage, skillparam5, flags);
        }
    }

    float BehindBody(CharaBehavior target) => target.Position.X + Forward * (target.Radius + skillparam8);

    /// <summary>The element in which breaths and shock waves show; unlike shots they put ice and fire first.</summary>
    string BlastLook(string plain) => Param.effectFlag switch
    {
        var look when look.Has(EFFECT_FLAG.ICE) => "Ice",
        var look when look.Has(EFFECT_FLAG.FIRE) => "Fire",
        var look when look.Has(EFFECT_FLAG.POISON) => "Poison",
        var look when look.Has(EFFECT_FLAG.BLIND) => "Dark",
        var look when look.Has(EFFECT_FLAG.SLOW) => "Slow",
        _ => plain,
    };
}
