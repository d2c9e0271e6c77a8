namespace Veylorn;

/// <summary>The shape of a healer's reach.</summary>
public enum HEAL_RANGE_TYPE { CIRCLE, SQUARE }
