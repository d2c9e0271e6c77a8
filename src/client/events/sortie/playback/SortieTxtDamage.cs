namespace Veylorn;

/// <summary>A number that rises from the sortie's field.</summary>
public sealed class SortieTxtDamage : TxtDamageBase;
