/*
 * Counts the sufferers on the side that param0 chooses and scales the bonus with their number. The
 * count is made only on the owner's turn; in other steps the sum is left as it was, so the last
 * bonus holds.
 */
namespace Veylorn;

/// <summary>Strengthens a unit by the number of units that suffer certain statuses.</summary>
internal sealed class cAbilityStateCountWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateStateCount)
{
    protected override PowerUp Sum => Owner._abilityStateCountData;

    /// <summary>Counts by param0: 1 the foes, 2 everybody, else the holder's side.</summary>
    public static int Sufferers(BattleParam holder, skillParameter row) =>
        Members.Fighting((int)row.param0 switch { 1 => holder.OtherSide, 2 => eCharaType.ALL, _ => holder._CharaType })
            .Count(row.flag, static (statuses, unit) => unit.Suffers(statuses));

    public override void UpdateStep(AbilityWork[] works, float dt)
    {
        if (!Owner.IsTurn(cAbilityCharaCountWork.RecountFrames, shift: 1))
            return;
        base.UpdateStep(works, dt);
        Sum.Clip(attackMax: 2, move: (0, 2), guard: (0.5f, 2));
    }

    public override void Update(float dt)
    {
        if (Sufferers(Owner, Row) is not (> 0 and var count))
            return;
        // With param1 1 and param4 0.1, three sufferers give 1 + 3 * 0.1 = 1.3. With none the
        // method has already returned, so param1 is not applied alone.
        var attack = Row.param1 + count * Row.param4;
        Sum.Multiply(attack, attack, Row.param2 + count * Row.param5, Row.param3 - count * Row.param6);
    }
}
