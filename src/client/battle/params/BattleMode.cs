namespace Veylorn;

/// <summary>The kind of battle that an entry has begun.</summary>
public enum BattleMode { Quest, RaidBoss, Conquest, TotalWar, Uzu, Tower, SpeedRun, NewRaidBoss, NewRaidAngerBoss, DuelGate }
