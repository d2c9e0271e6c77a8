namespace Veylorn;

/// <summary>Bit numbers of the elements that hurt a unit more.</summary>
public enum WEAK_FLAG { FIRE, ICE }
