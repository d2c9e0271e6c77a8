namespace Veylorn;

/// <summary>Lets a healer's heal strike the foes in its reach, and shows when it is ready to.</summary>
internal sealed class cAbilityHealDamageWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateAbilityHealDamage)
{
    const float MostRepeatRate = 2;

    readonly Dictionary<int, int> _attackCountDic = [];
    float _intervalTime = row.param2;
    SceneObject? _ready;

    public bool IsReady => _intervalTime <= 0;

    public override void Update(float dt)
    {
        RunsOut(ref _intervalTime, dt);
        if (!IsReady)
            Clear();
        else if (Row.param2 != 0 && _ready == null)
            _ready = AbilityEffects.Aura(Unit, Row.str1);
    }

    public override void Clear() => AbilityEffects.Remove(ref _ready);

    public void Rest() => _intervalTime = Row.param2;
    public void ForgetTargets() => _attackCountDic.Clear();
    public long DrawFlag() => BattleParam.Draws(Row.param3) ? Row.flag : 0;

    /// <summary>Counts a strike: each one on the same foe is harder than the last.</summary>
    public float CountAttack(CharaBehavior target)
    {
        if (!IsReady)
            return 1;
        var count = _attackCountDic[target._index] = _attackCountDic.GetValueOrDefault(target._index) + 1;
        return Math.Min(count * Row.param1 + 1, MostRepeatRate);
    }
}
