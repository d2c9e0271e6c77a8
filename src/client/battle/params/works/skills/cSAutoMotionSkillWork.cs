namespace Veylorn;

/// <summary>Makes a unit answer a sympathy skill with a pattern of its own.</summary>
internal sealed class cSAutoMotionSkillWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateTime_SAutoMotionSkill)
{
    float _coolTime = row.param0;
    int _invokeNum;

    public int _bossPatternID { get; } = BattleParam.NumberIn(row.str0);

    public override void Update(float dt) => _coolTime += dt;

    /// <summary>The limit counts the answers in one chain.</summary>
    public override void Clear() => _invokeNum = 0;

    public bool Answers(CharaBehavior attacker, int chainNum) =>
        attacker._param.Matches(Row.iParam0, BattleParam.WeaponsOf(Row), Row.param3) && ((int)Row.param1 < 1 || _invokeNum < (int)Row.param1)
        && ((int)Row.param2 == 0 || chainNum - 1 >= (int)Row.param2) && _bossPatternID != 0 && _coolTime >= Row.param0;

    public void Use()
    {
        _coolTime = 0;
        _invokeNum++;
    }
}
