namespace Veylorn;

/// <summary>The element shown beside a damage number.</summary>
public enum eIconType { None, Fire, Ice }
