namespace Veylorn;

/// <summary>What a mana orb is made of: the five job colours, scrap that pays for nothing, and three special kinds. MAX is none.</summary>
public enum ELEMENT_TYPE { BLUE, GREEN, PURPLE, RED, YELLOW, SCRAP, TENMA, MAJIN, NATURE, MAX }

/// <summary>One bit for each <see cref="ELEMENT_TYPE"/>.</summary>
[Flags]
public enum ELEMENT_TYPE_FLAG { BLUE = 1, GREEN = 2, PURPLE = 4, RED = 8, YELLOW = 16, SCRAP = 32, TENMA = 64, MAJIN = 128, NATURE = 256 }
