namespace Veylorn;

/// <summary>Heals those in the area at its interval, and keeps a short support on them.</summary>
public sealed class BtEffect_LineExec_ContHeal(CharaBehavior attacker, float heal, long healFlag, float atk, float def, float spd, bool isAll)
    : BtEffect_LineExecBase(attacker, SKILL_TYPE.HEAL_AREA, isAll)
{
    public override void OnExec(List<CharaBehavior> targetList)
    {
        foreach (var unit in Served(targetList))
            unit.Heal(SaturationUtils.CastToInt(heal), healFlag, healer: Attacker);
    }

    public override void OnExecSub(List<CharaBehavior> targetList)
    {
        foreach (var unit in Served(targetList))
            Give(unit, new() { _attack = atk, _move = spd, _defense = def }, ShortSupportTime);
    }
}
