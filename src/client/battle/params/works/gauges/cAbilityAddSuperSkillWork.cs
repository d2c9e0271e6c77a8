/*
 * Fills the super-skill gauge from its rows until it is full; from then on only the clock of the
 * owner's over work runs, and its points go in through the same AddSuperSkill. Two flags remember
 * which fullness was announced, and Swap keeps one of the two auras up.
 */
namespace Veylorn;

/// <summary>Fills the super-skill gauge and the one above it, and shows when they are full.</summary>
internal sealed class cAbilityAddSuperSkillWork(BattleParam owner, skillParameter row) : GaugeWork(owner, row, AbilityStep.UpdateAbilityAddSuperSkill)
{
    bool _isPreSSkillFull, _isPreOverSSkillFull;
    SceneObject? _sskillFullEff, _sskillOverFullEff;

    public override void UpdateStep(AbilityWork[] works, float dt)
    {
        if (!Owner.isSSkillGaugeFull)
        {
            // Runs on each step below full, which resets the flags so that the next filling is
            // announced again.
            Clear();
            Owner.AddSuperSkill(Fill(works, dt), false);
            return;
        }
        var over = Owner._cAbilityAddOverSuperSkill;
        var isOverFull = over is not null && Owner.isOverSSkillGaugeFull;
        if (!_isPreSSkillFull)
            Announce();
        if (isOverFull && !_isPreOverSSkillFull)
            Announce();
        (_isPreSSkillFull, _isPreOverSSkillFull) = (true, isOverFull);

        if (isOverFull && over!.Row.str0 != "")
            Swap(ref _sskillOverFullEff, over.Row.str0, ref _sskillFullEff);
        else
            Swap(ref _sskillFullEff, AbilityEffects.SuperAura, ref _sskillOverFullEff);
        if (over is not null)
            Owner.AddSuperSkill((int)over.Fill(dt), false);
    }

    public override void Clear()
    {
        AbilityEffects.Fade(ref _sskillFullEff);
        AbilityEffects.Fade(ref _sskillOverFullEff);
        _isPreSSkillFull = _isPreOverSSkillFull = false;
    }

    void Announce()
    {
        Owner.OnFullGaugeAbilitySuperSkillFull2();
        AbilityEffects.Sound(Unit, "SE_GAUGE_MAX_01");
    }

    void Swap(ref SceneObject? shown, string name, ref SceneObject? other)
    {
        // Called on each full step, so an aura is made only when none is held; otherwise they
        // would pile up.
        AbilityEffects.Fade(ref other);
        if (shown == null)
            shown = AbilityEffects.Aura(Unit, name);
    }
}
