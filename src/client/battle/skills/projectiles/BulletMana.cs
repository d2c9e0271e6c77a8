namespace Veylorn;

/// <summary>A shot on which an orb rides; each unit that it strikes gives up boosted orbs of that colour.</summary>
public sealed class BulletMana : Bullet
{
    ManaIcon? _manaIcon;
    int _manaNum;

    public void Carry(ManaIcon? orb, int orbsPerHit) => (_manaIcon, _manaNum) = (orb, Math.Max(1, orbsPerHit));

    protected override void OnStep()
    {
        base.OnStep();
        if (_manaIcon && Arena.Mana is { } gauge)
            _manaIcon.Object.Position = Hud.ToGui(Position) with { Z = gauge.DefaultZ };
    }

    protected override void _OnHit()
    {
        for (var i = 0; i < _manaNum && _manaIcon; i++)
            Arena.Mana?.ProduceManaFromField(_manaIcon._ManasFlag, Position, isBoost: true);
    }

    protected override void OnDestroy() => _manaIcon?.Object.Destroy();
}
