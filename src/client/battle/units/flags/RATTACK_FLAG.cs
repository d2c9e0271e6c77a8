namespace Veylorn;

/// <summary>Bit numbers of <see cref="ExAttackParam"/>.</summary>
public enum RATTACK_FLAG { NoSaveDamageSource }
