namespace Veylorn;

/// <summary>Bit numbers of <see cref="ExAttackParam"/>.</summary>
public enum RATTACK_FLAG
{
    NoSaveDamageSource,
    /// <summary>A heal that has turned into damage. It sets off no heal in turn, or the two would call each other for ever.</summary>
    ReversedHeal,
}
