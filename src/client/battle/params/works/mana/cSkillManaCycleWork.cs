namespace Veylorn;

/// <summary>A state that a skill puts its user into. It pays orbs when its time is up, or when the unit has killed or hit often enough.</summary>
internal sealed class cSkillManaCycleWork
{
    const float TickSeconds = 5, FinishSeconds = 1.5f;
    const int BlinkSeconds = 3;

    readonly BattleParam _owner;
    readonly bool _countsHits;
    readonly float _timerBCount, _hitFilter;
    readonly int _SkillCountMax, _ManaNum0, _ManaNum1, _ManaType, _JobTypeFlag, _EnemyJob;
    /// <summary>Healed at each tick; negative for damage.</summary>
    readonly int _tickHp;
    float _timerB, _timerD = TickSeconds, _SkillFinishTimeCount;
    int _SkillCount;
    bool _SkillFinish;

    public cSkillManaCycleWork(BattleParam owner, bhSkillUtil skill)
    {
        (_owner, _countsHits, _timerBCount, _hitFilter) = (owner, skill.SkillType == SKILL_TYPE.COUNT_MANA_CYCLE, skill.skillparam4, skill.skillparam6);
        // Orbs in any case, orbs for reaching the count, and three digits for the count.
        var code = (int)skill.skillparam5;
        (_ManaNum0, _ManaNum1, _SkillCountMax) = (code / 10000 % 10, code / 1000 % 10, code % 1000);
        (_ManaType, _JobTypeFlag, _EnemyJob) = ((int)skill.skillparam0, skill.iparam1, skill.iparam0);
        (_tickHp, AtkSpeed) = (owner.HpShare(skill.skillparam6), skill.skillparam9);
        owner.Gauge?.DestroyManaCycle();
        if (_SkillCountMax > 0)
            owner.Gauge?.startManaCycle(_SkillCountMax);
    }

    public float AtkSpeed { get; }

    CharaBehavior Unit => _owner.myCharaBehavior;

    public void OnKill(CharaBehavior enemy) => Count(!_countsHits && !_SkillFinish && enemy._param.Matches(_EnemyJob));
    public void OnHit(eDamageType damageType) => Count(_countsHits && BattleParam.IsCountedHit(_hitFilter, damageType));

    /// <returns>True when the cycle is over.</returns>
    public bool Update(float dt)
    {
        if (_SkillFinish)
            return (_SkillFinishTimeCount += dt) >= FinishSeconds;
        _timerD -= dt;
        if (_timerD <= 0)
            Tick();
        var (isTimed, isReached) = (_timerBCount > 0, _SkillCountMax >= 1 && _SkillCount >= _SkillCountMax);
        if (isTimed ? !RunsOut(dt) : !isReached)
            return false;
        subManaCycle_produceMana(_ManaNum0 + (isReached ? _ManaNum1 : 0));
        // Without a clock, the full count stays on the gauge for a moment.
        _SkillFinish = !isTimed;
        return isTimed;
    }

    void Count(bool counts)
    {
        if (!counts)
            return;
        _SkillCount++;
        _owner.Gauge?.changeNumManaCycle(_SkillCount, _SkillCountMax);
    }

    void Tick()
    {
        _timerD = TickSeconds;
        if (_tickHp < 0)
            CharaBehavior.AttackOther(eDamageType.Force, Unit, SaturationUtils.CastToInt(-(long)_tickHp), 0, 0);
        else if (_tickHp > 0)
            Unit.Heal(_tickHp, healer: Unit);
    }

    bool RunsOut(float dt)
    {
        var before = (int)(_timerBCount - _timerB);
        _timerB += dt;
        if ((int)(_timerBCount - _timerB) is <= BlinkSeconds and var left && left != before)
        {
            var slowness = Math.Max(left, 0) + 1;
            _owner.Gauge?.blinkManaCycle(slowness * slowness + 3);
        }
        return _timerB >= _timerBCount;
    }

    void subManaCycle_produceMana(int manaNum)
    {
        if (_ManaType == 0)
            _owner.ProduceOwnMana(manaNum);
        else
            _owner.PayManaByType(manaNum, _ManaType, _JobTypeFlag);
    }
}
