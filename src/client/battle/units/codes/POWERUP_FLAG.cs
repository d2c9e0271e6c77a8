namespace Veylorn;

/// <summary>Bit numbers of the powers that supports and abilities lend.</summary>
public enum POWERUP_FLAG { NONE, NO_DEAD, GUARD_BULLET, NO_PUSH, NO_DAMAGES, NO_CHAIN_RATE }
