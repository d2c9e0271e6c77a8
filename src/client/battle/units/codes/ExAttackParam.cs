namespace Veylorn;

/// <summary>Rare options of one hit, handed down from whoever strikes to the unit that is struck.</summary>
public struct ExAttackParam
{
    long _RAttackFlag;

    public void SetRAttackFlag(RATTACK_FLAG flag) => _RAttackFlag |= 1L << (int)flag;
    public void DeleteRAttackFlag(RATTACK_FLAG flag) => _RAttackFlag &= ~(1L << (int)flag);
    public readonly bool IsRAttackFlag(RATTACK_FLAG flag) => (_RAttackFlag >> (int)flag & 1) != 0;
    public void ClearRAttackFlag() => _RAttackFlag = 0;
    public void AllClear() => this = default;
}
