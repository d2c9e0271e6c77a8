namespace Veylorn;

/// <summary>The race's name, shown while the runners line up.</summary>
public sealed class CasinoRaceStart : CasinoTitle
{
    [Ui] public Label _raceName;
}
