namespace Veylorn;

/// <summary>Makes a unit's skill cheaper for a while when others have begun a chain; the longer the chain, the more.</summary>
internal sealed class cAbilityChainCostCut(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateAbilityChainCostCut)
{
    const int FirstCut = 2;

    float _timerBCount;
    int? _chainNum;

    public int Cut => _chainNum is { } length ? (int)Row.GetParam(FirstCut + Math.Clamp(length, 1, Constants.MAX_SKILL_CHAIN) - 1) : 0;

    public void Start(int chainNum)
    {
        (_timerBCount, _chainNum) = (Row.param1, Math.Max(_chainNum ?? chainNum, chainNum));
        Update(0);
    }

    /// <summary>A negative time never runs out.</summary>
    public override void Update(float dt)
    {
        if (_chainNum is not null && _timerBCount >= 0)
        {
            _timerBCount -= dt;
            if (_timerBCount <= 0)
                Clear();
        }
    }

    public override void Clear() => _chainNum = null;
}
