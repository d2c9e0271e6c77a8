namespace Veylorn;

/// <summary>How a unit has warded off a blow.</summary>
public enum eGuardType { kGuard = -1, kCounter }
