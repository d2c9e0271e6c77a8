namespace Veylorn;

/// <summary>Makes a unit use a pattern by itself: on entering, with a wave, after some kills or as it dies.</summary>
internal sealed class cAbilityAutoSkillWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateAbilityAutoSkill)
{
    readonly int _killMax = (int)row.param3, _targetBackGroundID = (int)row.param6, _nonTargetBackGroundID = (int)row.param7;
    int _execMax = (int)row.param5, _execCount, _killCount;
    bool _killPrefabInit;

    public int _bossPatternID { get; } = BattleParam.NumberIn(row.str0);
    public bool HasKills => _killCount >= _killMax;


    public override void UpdateStep(AbilityWork[] works, float dt)
    {
        base.UpdateStep(works, dt);
        Owner.UpdateExecAutoSkill();
    }

    public override void Update(float dt)
    {
        if (!_killPrefabInit && HasFlag(AutoSkillFlag.Kill))
            Gauge?.startAutoSkill(_killMax);
        _killPrefabInit = true;
    }

    public bool IsEnable(AutoSkillFlag flag) =>
        HasFlag(flag) && !BattleParam.IsUsedUp(_execCount, _execMax) && BattleParam.IsTargetStage(_targetBackGroundID)
        && (_nonTargetBackGroundID == 0 || !BattleParam.IsTargetStage(_nonTargetBackGroundID));

    public bool IsExecWave(int wave) => wave > 0 && wave % (int)Row.param1 == 0;

    public bool CountUpKill(bool counts)
    {
        _killCount += counts ? 1 : 0;
        ShowKills();
        return HasKills;
    }

    public void CountClearKill() => _killCount -= _killMax;
    public void ShowKills() => Gauge?.changeNumAutoSkill(_killCount, _killMax);

    public bool TakeSlot(ref cAbilityAutoSkillWork? slot)
    {
        if (slot is not null)
            return false;
        slot = this;
        _execCount++;
        return true;
    }

    /// <summary>A dying skill without a limit would keep its unit from ever dying.</summary>
    public void EndWithDeath() => _execMax = _execMax < 0 ? _execCount : _execMax;

    // The triggers are numbered as their parameters. Two of those are counts.
    bool HasFlag(AutoSkillFlag flag) =>
        flag is AutoSkillFlag.Wave or AutoSkillFlag.Kill ? (int)Row.GetParam((int)flag) > 0 : (int)Row.GetParam((int)flag) != 0;
}
