namespace Veylorn;

/// <summary>A script that a tap on its object, or on one below it, sets off.</summary>
public sealed class InteriorTapGimmick : InteriorGimmickBase
{
    public override GimmickTypeEnum GimmickType => GimmickTypeEnum.TapGimmick;
}
