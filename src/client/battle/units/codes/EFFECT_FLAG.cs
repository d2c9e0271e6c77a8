namespace Veylorn;

/// <summary>Bit numbers of how a unit's hits and shots look.</summary>
public enum EFFECT_FLAG { FIRE, ICE, POISON, SLOW, BLIND }
