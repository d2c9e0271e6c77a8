namespace Veylorn;

/// <summary>The games of the casino's menu, in its order.</summary>
public enum CasinoGame { HighAndLow, CasinoRace, ComingSoon }
