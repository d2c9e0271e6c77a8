namespace Veylorn;

/// <summary>A gauge that puts its unit into another mode when it is full: an aura, and an effect on a node of the body.</summary>
internal abstract class ModeGaugeWork(BattleParam owner, skillParameter row, AbilityStep step) : GaugeWork(owner, row, step)
{
    protected const string FullSound = "SE_KAKUSEI_GAUGE_MAX";

    SceneObject? _fullEff, _fullAuraEff;

    protected bool WasFull { get; private set; }

    protected void Enter(string sound, string effect, string node, string aura)
    {
        WasFull = true;
        AbilityEffects.Sound(Unit, sound);
        _fullEff = AbilityEffects.AtNode(Unit, effect, node);
        _fullAuraEff = AbilityEffects.Aura(Unit, aura, AbilityEffects.SuperAura);
    }

    public override void Clear()
    {
        WasFull = false;
        AbilityEffects.Fade(ref _fullEff);
        AbilityEffects.Fade(ref _fullAuraEff);
    }
}
