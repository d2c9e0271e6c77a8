namespace Veylorn;

/// <summary>How much the letters of a floating text swell or shake.</summary>
public enum eTextAnim { Normal, Strong0, Strong1, Strong2, Strong3 }
