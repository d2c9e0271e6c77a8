namespace Veylorn;

/// <summary>The colours of mana.</summary>
public enum ELEMENT_TYPE { BLUE, GREEN, PURPLE, RED, YELLOW, SCRAP, TENMA, MAJIN, NATURE, MAX }
