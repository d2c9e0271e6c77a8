namespace Veylorn;

/// <summary>How a floating text moves.</summary>
public enum eMoveType { Normal, Weak, Protect, Jump, NoMove }
