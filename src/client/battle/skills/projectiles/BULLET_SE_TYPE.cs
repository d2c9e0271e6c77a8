namespace Veylorn;

/// <summary>Whether a bullet is heard when it is fired.</summary>
public enum BULLET_SE_TYPE : byte { NORMAL, NONE }
