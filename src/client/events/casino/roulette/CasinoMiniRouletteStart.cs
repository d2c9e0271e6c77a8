namespace Veylorn;

/// <summary>The host of the mini roulette steps in.</summary>
public sealed class CasinoMiniRouletteStart() : CasinoTitle("Roulette_Chance_CutIn_02", "Roulette_Chance_CutIn_03")
{
    [Ui] Picture _character;

    public bool isInDealer() => IsIn;
    public void SetTexture(Texture? tex) => _character.Texture = tex;
}
