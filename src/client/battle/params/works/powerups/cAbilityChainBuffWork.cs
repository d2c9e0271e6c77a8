namespace Veylorn;

/// <summary>Supports some of the side when a chain of skills reaches a certain length, once in each chain.</summary>
internal sealed class cAbilityChainBuffWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row)
{
    bool _isBuff;

    public void OnChain(int chainNum)
    {
        _isBuff &= chainNum > 1;
        if (_isBuff || (int)Row.param0 != chainNum - 1)
            return;
        _isBuff = true;
        // The jobs are those of the holder's skill, not of this row.
        foreach (var unit in Members.Chosen(Owner, Row.param7, jobs: Owner.iparam0))
            unit.Support(null, Row, Row.SupportFrom(1, critical: true), Row.param6);
    }
}
