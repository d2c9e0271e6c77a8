/*
 * Counts a unit's comrades along the X axis, compares the number with param0 in the way that
 * param6 chooses, and keeps the answer in _bUse. UpdateStep asks for a new count only on the
 * owner's turn, and the counting method, not Update, puts the bonus into the sum. Update still
 * runs in each step, so that the heal timer goes on between counts.
 */
namespace Veylorn;

/// <summary>Strengthens and heals a unit by the number of comrades before it, or behind it.</summary>
internal sealed class cAbilityCharaCountWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateCharaCount)
{
    public const int RecountFrames = 3;
    const float Abreast = 0.1f;

    bool _bUse;
    float _healTime;

    protected override PowerUp Sum => Owner._abilityCharaCountData;

    public override void UpdateStep(AbilityWork[] works, float dt)
    {
        if (Owner.IsTurn(RecountFrames))
            Owner.updateAbilityCharaCount();
        foreach (var work in works)
            work.Update(dt);
    }

    public override void Update(float dt)
    {
        if (_bUse && Beats(ref _healTime, dt, Row.param5))
            Unit.HealShare(Row.param4, Unit);
    }

    public void internal_updateAbilityCharaCount()
    {
        if (!_bUse)
            _healTime = Row.param5;
        var wanted = (int)Row.param0;
        _bUse = (int)Row.param6 switch
        {
            1 => Comrades(inFront: false) >= wanted,
            2 => Comrades(inFront: true) <= wanted,
            3 => Comrades(inFront: false) <= wanted,
            4 => Comrades(inFront: true) == wanted,
            5 => Comrades(inFront: false) == wanted,
            _ => Comrades(inFront: true) >= wanted,
        };
        if (!_bUse)
            return;
        Sum.Multiply(Row.param1, Row.param1, Row.param2, Row.param3);
        Sum.AddCritical(Row.param7, Row.param8);
    }

    int Comrades(bool inFront)
    {
        var count = 0;
        // In front means a smaller X: seen from 5, a comrade at 4 is in front, while one at 4.95
        // is abreast and counts nowhere, as does the unit itself.
        foreach (var unit in Members.Fighting(Owner._CharaType))
            if ((unit.Position.X - Unit.Position.X) * (inFront ? -1 : 1) > Abreast && unit._param.Matches(Row.iParam0) && GroundManager.isInbound(unit.Position))
                count++;
        return count;
    }
}
