namespace Veylorn;

/// <summary>The outcome that a battle has come to so far.</summary>
public enum eBattleResult { kNone, kGiveUp, kWin, kLose, kTimeUp }
