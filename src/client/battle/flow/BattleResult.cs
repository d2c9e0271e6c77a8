namespace Veylorn;

/// <summary>How a battle ended; the server knows the numbers.</summary>
public enum BattleResult { LOSE, WIN, TIMEUP }
