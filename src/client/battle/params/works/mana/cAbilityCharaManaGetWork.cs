namespace Veylorn;

/// <summary>May give orbs once in each chain of skills.</summary>
internal sealed class cAbilityCharaManaGetWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row)
{
    bool _isGottenMana;
    int _getNum;

    public void OnChain(int chainNum)
    {
        _isGottenMana &= chainNum > 1;
        if (_isGottenMana || BattleParam.IsUsedUp(_getNum, Row.param5) || !BattleParam.Draws(GetRate(chainNum)))
            return;
        var (count, cap) = ((int)Row.param0, (int)Row.param5);
        _getNum += count;
        // The last gift is what passes the cap, not what still fits; rows are tuned to that.
        if (cap >= 0 && _getNum > cap && count >= 2)
            count = _getNum - cap;
        Owner.PayMana(Row, count, Row.ability == ABILITY_TYPE.ChainManaGet2 ? Row.param6 : null);
        _isGottenMana = true;
    }

    float GetRate(int chainNum) => chainNum < 2 ? 0 : Row.GetParam(Math.Min(chainNum, Constants.MAX_SKILL_CHAIN) - 1);
}
