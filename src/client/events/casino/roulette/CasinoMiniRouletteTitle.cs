namespace Veylorn;

/// <summary>The mini roulette's name, across the screen.</summary>
public sealed class CasinoMiniRouletteTitle : CasinoTitle;
