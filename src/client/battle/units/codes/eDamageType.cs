namespace Veylorn;

/// <summary>The kind of a hit. Force passes guards, counters and most protections; Veylorn is the party's special skill.</summary>
public enum eDamageType { Normal, Skill, Critical, Guard, Counter, Force, Veylorn, Miss }
