/*
 * Compares the owner's total of spent orbs with the part already rewarded, _execMana, so the total
 * must be raised before OnSpent is called.
 */
namespace Veylorn;

/// <summary>Supports and heals a unit each time it, or the party, has spent so many orbs.</summary>
internal sealed class cAbilityManaSpendWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row)
{
    int _execMana, _uses;

    bool CountsOwnOnly => (int)Row.param5 == 1;
    bool IsUsedUp => BattleParam.IsUsedUp(_uses, Row.param6);
    int Missing => (int)Row.param0 - ((CountsOwnOnly ? Owner.SkillUsedMana : Owner.PtSkillUsedMana) - _execMana);

    public void OnSpent(CharaBehavior user)
    {
        if (IsUsedUp || CountsOwnOnly && user != Unit)
            return;
        if (Missing > 0)
            Gauge?.SetResultText_SystemFont($"後{Missing}マナ", Color.White)?.SetAnimationParameter(1.5f, 0.5f, false);
        // One call can reward several times: with param0 of 10 and 25 new orbs, Missing goes from
        // -15 to -5 to 5, which gives two rewards and carries 5 orbs over.
        for (; Missing <= 0 && !IsUsedUp; _uses++)
        {
            _execMana += (int)Row.param0;
            if (Row.param1 != 0 || Row.param2 != 0 || Row.param3 != 0 || Row.param8 != 0)
                Unit.Support(Unit, Row, new() { _attack = Row.param1, _move = Row.param2, _defense = Row.param3, _critical = Row.param8 }, Row.param7);
            Unit.HealShare(Math.Max(Row.param4, 0), Unit, Row.flag, Row.param9);
        }
    }
}
