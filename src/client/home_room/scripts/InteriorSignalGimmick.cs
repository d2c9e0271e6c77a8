namespace Veylorn;

/// <summary>A script that only signals set off.</summary>
public sealed class InteriorSignalGimmick : InteriorGimmickBase
{
    public override GimmickTypeEnum GimmickType => GimmickTypeEnum.SignalGimmick;
}
