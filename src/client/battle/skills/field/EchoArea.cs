using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>A circle in which a hit on one foe is repeated, in part, on the others. Of hits that come together the strongest counts.</summary>
public sealed class EchoArea : Component
{
    const float EchoDelay = 0.1f;

    float _echoRate, _radius, _timeLimit, _interval, _waitTime;
    long _atkFlag, _echoAtkFlag;
    bool _strikesSource;

    // The echo that is on its way.
    float _echoWaitTime;
    (CharaBehavior? Source, int Damage, eDamageType Type) _echo;

    public CharaBehavior attcker { get; private set; }
    public AttackEffectCtrl? atkEffCtrl { get; set; }

    /// <param name="timeLimit">None at 0 or less.</param>
    /// <param name="interval">Its rest after an echo.</param>
    /// <param name="echoAtkFlag">When not 0, only hits with one of these flags are echoed.</param>
    /// <param name="echoSetting">0 spares the unit whose hit is echoed.</param>
    public void initialize(CharaBehavior attacker, float echoRate, float rad, float timeLimit, float interval, long atkFlag, long echoAtkFlag, int echoSetting, string effectName)
    {
        attcker = attacker;
        _echoRate = echoRate;
        _radius = rad;
        (_timeLimit, _interval) = (timeLimit, interval);
        (_atkFlag, _echoAtkFlag, _strikesSource) = (atkFlag, echoAtkFlag, echoSetting != 0);
        MakeEffect(effectName).Hang(Object, default)?.LocalScale = new(rad);
    }

    /// <summary>The battle tells it of every hit that has dealt something.</summary>
    public void OnAttacked(CharaBehavior hitChara, int dmg, eDamageType echoDmgType, long atkFlag)
    {
        if (hitChara._type == attcker._type || (_echoAtkFlag != 0 && (atkFlag & _echoAtkFlag) == 0) || !IsInside(hitChara) || (_echoWaitTime > 0 && _echo.Damage >= dmg))
            return;
        _echo = (hitChara, dmg, echoDmgType);
        if (_echoWaitTime <= 0)
            _echoWaitTime = EchoDelay;
    }

    protected override void OnStep()
    {
        if (!Arena.Lives(attcker))
        {
            this.Vanish();
            return;
        }
        _waitTime -= Time.Step;
        if (_waitTime <= 0 && _echoWaitTime > 0)
        {
            _echoWaitTime -= Time.Step;
            if (_echoWaitTime <= 0)
            {
                Attack();
                // Its own hits have come back to it meanwhile.
                (_echoWaitTime, _echo, _waitTime) = (0, default, _interval);
            }
        }
        if (_timeLimit > 0)
        {
            _timeLimit -= Time.Step;
            if (_timeLimit <= 0)
                this.Vanish();
        }
    }

    protected override void OnDestroy() => Battle?.deleteEchoAreaTransform(this);

    bool IsInside(CharaBehavior unit) => BtlHitUtil.IsHit_Circle(unit, Object.Position, _radius, 0.2f);

    void Attack()
    {
        var (source, damage) = (_echo.Source, SaturationUtils.CastToInt(_echoRate * _echo.Damage));
        var look = _echo.Type == eDamageType.Skill ? EFFECT_DAMAGE_FLAG.MOVE_WEAK.Bit() : 0;
        foreach (var unit in Arena.Present(attcker.OtherSide).FindAll(unit => IsInside(unit) && (_strikesSource || unit != source)))
        {
            CharaBehavior.AttackOther(eDamageType.Force, unit, damage, 0, _atkFlag, look, atkEffCtrl);
            ShowMinor("Prefab/BE_ChainImpact_b", unit.Position + GroundManager._vOffsetEffect, unit.BodyScale);
        }
    }
}
