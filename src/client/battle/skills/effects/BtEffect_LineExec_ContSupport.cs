namespace Veylorn;

/// <summary>A support that grows step by step, up to its limits, for as long as a unit stays in the area.</summary>
public sealed class BtEffect_LineExec_ContSupport(CharaBehavior attacker, float supportTime, float addAtk, float addDef, float atkRange, float defRange,
    long powupFlag, SKILL_TYPE skillType, bool isAll) : BtEffect_LineExecBase(attacker, skillType, isAll)
{
    public override void OnExec(List<CharaBehavior> targetList)
    {
        foreach (var unit in Served(targetList))
        {
            var support = Given(unit);
            if (support is not null)
                (support._attack, support._defense) = (Within(support._attack + addAtk, atkRange), Within(support._defense + addDef, defRange));
            Give(unit, support ?? new() { _attack = addAtk, _defense = addDef, _powupFlag = powupFlag }, supportTime);
        }
    }

    static float Within(float value, float range) => Math.Clamp(value, -MathF.Abs(range), MathF.Abs(range));
}
