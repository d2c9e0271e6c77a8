/*
 * Gives a unit its size while it is shrunk, grown or both, and the attack, move and defence that
 * go with it. SetMinimum and SetMaximum each fill or reset a Size of their own, then
 * calcStatusParam multiplies the two into Param and starts a change from the scale of the moment.
 * UpdateScale carries the body there over the frames, while the factors in Param apply from the
 * start.
 */
using System.Numerics;

namespace Veylorn;

// Shrinking and growing. A unit may suffer both at once.
public sealed partial class CharaStatus
{
    const float Shrunk = 0.3f, Grown = 1.5f, _statusScaleAllTime = 1.5f, Wobble = 0.1f, WobbleTurns = 6;

    /// <param name="Scale">Of the body and of the reach.</param>
    readonly record struct Size(float Scale, float Attack, float Move, float Defence)
    {
        public static readonly Size Usual = new(1, 1, 1, 1);
    }

    /// <summary>
    /// Kept apart so that the end of one leaves the other whole: both at once give 0.3 * 1.5 =
    /// 0.45, and 1.5 again once the shrinking ends.
    /// </summary>
    Size _minimum = Size.Usual, _maximum = Size.Usual;
    Vector3 _statusScale_work_start = Vector3.One;
    float _statusScalePassTime;

    /// <summary>The unit is on its way to another size.</summary>
    public bool isStatusScale { get; private set; }
    /// <summary>It has arrived there since the last frame.</summary>
    public bool isStatusScaleAnimEnd { get; private set; }
    public Vector3 statusScale_work_end { get; private set; } = Vector3.One;
    public float StatusScaleShare => _statusScalePassTime / _statusScaleAllTime;

    /// <summary>The factor of the areas that grow and shrink with the unit.</summary>
    public float AreaScale => isMinimum || isMaximum ? Param.statusBodyRadius : 1;

    public void SetMinimum(CharaBehavior? attacker, float time, long resistFlag)
    {
        const ATTACK_FLAG flag = ATTACK_FLAG.MINIMUM;
        if (time <= 0)
            (_minimum, _minimumTime) = (Size.Usual, time);
        else if (!resistFlag.Has(flag))
        {
            var rates = getAbilityFlagAdvanceParam(flag, attacker);
            var scale = Shrunk * rates.Model;
            // With rates of 1 this is 0.3, 0.3, 0.3 and a defence of 1.3. A Capability of 0.5
            // gives 0.15 for attack and move, but 1.45 for defence.
            _minimum = new(scale, scale * rates.Capability, scale * rates.Capability, 1 + scale * (2 - rates.Capability));
            Store(flag, ref _minimumTime, Math.Max(ShortestStatus, time * rates.Time * getAbilityLowStatusTimeRate(flag)));
        }
        else
            return;
        calcStatusParam();
    }

    /// <summary>No ability changes how long it lasts.</summary>
    public void SetMaximum(CharaBehavior? attacker, float time, long resistFlag)
    {
        const ATTACK_FLAG flag = ATTACK_FLAG.MAXIMUM;
        if (time <= 0)
            (_maximum, _maximumTime) = (Size.Usual, time);
        else if (!resistFlag.Has(flag))
        {
            // The draw yields Model and Capability, and may also lay supports on the unit.
            var rates = getAbilityFlagAdvanceParam(flag, attacker);
            _maximum = new(Grown * rates.Model, Grown * rates.Model * rates.Capability, 1, 1);
            Store(flag, ref _maximumTime, time);
        }
        else
            return;
        calcStatusParam();
    }

    void calcStatusParam()
    {
        var scale = _minimum.Scale * _maximum.Scale;
        Param.statusAtk = _minimum.Attack * _maximum.Attack;
        Param.statusMov = _minimum.Move * _maximum.Move;
        Param.statusDef = _minimum.Defence * _maximum.Defence;
        Param.statusBodyRadius = Param.statusAtkRadius = scale;
        // A tiny unit stays as easy to touch as ever.
        if (_myBehavior.sphereCollider is { } touch && scale > 0)
            touch.Radius = _myBehavior._bodySphereColliderRadius / scale;

        // The live scale is the start, so a change in the middle of another goes on without a
        // jump.
        var now = _myBehavior.Object.LocalScale;
        isStatusScale = now != new Vector3(scale);
        // With nothing to animate the end is reported at once; a flag already raised stays up.
        isStatusScaleAnimEnd |= !isStatusScale;
        (_statusScale_work_start, statusScale_work_end, _statusScalePassTime) = (now, new(scale), 0);
    }

    void UpdateScale(float dt)
    {
        if (!isStatusScale)
            return;
        _statusScalePassTime += dt;
        var share = Math.Min(1, StatusScaleShare);
        if (share < 1)
        {
            // Fades out towards the end: at a share of 1/24 the sine is 1 and X gains about 0.096.
            var wobble = (1 - share) * Wobble * MathF.Sin(share * WobbleTurns * MathF.Tau);
            _myBehavior.Object.LocalScale = Vector3.Lerp(_statusScale_work_start, statusScale_work_end, share) + wobble * Vector3.UnitX;
            return;
        }
        (isStatusScale, isStatusScaleAnimEnd) = (false, true);
        // Sets the exact end, since calcStatusParam compares scales without tolerance.
        _myBehavior.Object.LocalScale = statusScale_work_end;
        _myBehavior.BodyTransform?.LocalPosition = _myBehavior._bodyLocalPosition;
    }
}
