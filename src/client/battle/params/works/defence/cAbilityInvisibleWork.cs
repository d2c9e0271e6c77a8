/*
 * Counts how long a unit has been unseen and, each time that reaches param4, supports the units
 * that param0 chooses; being seen starts the count again.
 */
namespace Veylorn;

/// <summary>Supports some of the side again and again while a unit stays unseen.</summary>
internal sealed class cAbilityInvisibleWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row, AbilityStep.UpdateAbilityInvisibleWork)
{
    sealed class AbilityInvisibleAliveFuncter(CharaBehavior supporter) : CharaStatus.SupportAliveFuncter(supporter)
    {
        /// <summary>
        /// Ends the support once the supporter is seen. The base test goes first, and _supportChara
        /// is read only if it passes.
        /// </summary>
        public override bool IsAlive() => base.IsAlive() && !_supportChara!._isVisible;
    }

    float _time;

    public override void Update(float dt)
    {
        _time = Unit._isVisible ? 0 : _time + dt;
        if (_time < Row.param4)
            return;
        _time = 0;
        foreach (var unit in Members.Chosen(Owner, Row.param0))
            unit.Support(Unit, Row, Row.SupportFrom(1), Row.param5, alive: (int)Row.param6 == 1 ? new AbilityInvisibleAliveFuncter(Unit) : null);
    }
}
