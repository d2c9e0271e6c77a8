/*
 * Stays on its unit's position and, when the interval is over and a target is found, starts a
 * strike on the first one listed. The public initialize must run before the first step; through
 * the base class it also enters the weapon with the battle. OnStep handles the moving, the timing
 * and the end, while FallStrike shows the effect, waits, and deals the hits through Strike. That
 * routine is started on the unit, because this object may vanish in the very step that calls the
 * last strike.
 */
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>Follows its maker, and calls a strike down on a foe at an interval.</summary>
public sealed class IntervalFallWeapon : PutMapWeapon
{
    const float UsualHitDelay = 0.3f;

    readonly List<CharaBehavior> _targets = [];
    BulletShot _shot;
    TARGET_TYPE _targetType;
    float _effTime, _passTime, _interval, _expRange, _hitDelay;
    int _shootNum, _expAtkValue;
    string _effectName = "", _seName = "";

    public AttackEffectCtrl? atkEffCtrl { get; set; }

    /// <param name="effTime">Its life; like the count of strikes, 0 sets no limit.</param>
    /// <param name="effectDelay">Seconds before the first strike; this and the next may be no number.</param>
    public void initialize(BulletShot shot, TARGET_TYPE targetType, float effTime, float interval, int shootNum, float expRange, int expAtkValue,
        string effectName, string markerName, string se_name, float effectDelay, float hitDelay)
    {
        initialize(shot.Owner, PUT_CATEGORY.INTARVAL_FALL);
        (_shot, _targetType, _effTime, _interval, _shootNum) = (shot, targetType, effTime, interval, shootNum);
        (_expRange, _expAtkValue, _effectName, _seName) = (expRange, expAtkValue, effectName, se_name);
        // The clock starts part of the way along: an interval of 3 with a delay of 1 starts at 2,
        // so the first strike is due after 1 second. With no number given it is due at once.
        _passTime = interval - (float.IsNaN(effectDelay) ? 0 : effectDelay);
        _hitDelay = float.IsNaN(hitDelay) ? UsualHitDelay : hitDelay;
        MakeEffect(markerName).Hang(Object, GroundManager._vOffsetEffectBack);
    }

    protected override void OnStep()
    {
        // One negative limit alone acts like 0, as none; two negative ones end it in its first
        // step.
        if (!Arena.Lives(putChara) || (_effTime < 0 && _shootNum < 0))
        {
            this.Vanish();
            return;
        }
        Object.Position = putChara.Position;
        var wasLast = false;
        _targets.Clear();
        _passTime += Time.Step;
        // The clock is reset only when a target was found. Without one the strike stays due and
        // falls in the step in which somebody turns up.
        if (_passTime >= _interval
            && Battle?.GetMemberList(_targets, putChara._type, _targetType, putChara, null, out _, onlyVisible: true, onlyInGround: true) is [var target, ..])
        {
            (_passTime, wasLast) = (0, _shootNum > 0 && --_shootNum == 0);
            putChara.StartRoutine(FallStrike(target));
        }
        if (wasLast || (_effTime > 0 && (_effTime -= Time.Step) <= 0))
            this.Vanish();
    }

    IEnumerator FallStrike(CharaBehavior target)
    {
        Show(_effectName, target.Position);
        if (IsSet(_hitDelay))
            yield return Wait.Seconds(_hitDelay);
        // The target may have gone during the wait; then there is no hit, no sound and no blast.
        if (!target)
            yield break;
        Strike(target, _shot.Damage);
        if (_seName.Length > 0)
            Sfx.Play(_seName, target.Position);
        if (_expRange <= 0 || _expAtkValue <= 0)
            yield break;
        // The blast is centred on where the target stands now, not where the effect was shown, and
        // leaves out the target, which has had its hit.
        foreach (var other in Arena.Present(target._type).FindAll(other => other != target && BtlHitUtil.IsHit_Circle(other, target.Position, _expRange, 1)))
            Strike(other, _expAtkValue);
    }

    void Strike(CharaBehavior unit, int damage) => _shot.Owner.Attack(_shot.DamageType, unit, damage, _shot.Push, _shot.Flags, atkEffCtrl: atkEffCtrl);
}
