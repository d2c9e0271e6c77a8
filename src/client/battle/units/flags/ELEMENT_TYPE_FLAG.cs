namespace Veylorn;

/// <summary>Sets of mana colours: masks, not bit numbers.</summary>
[Flags]
public enum ELEMENT_TYPE_FLAG
{
    NONE = 0,
    BLUE = 1,
    GREEN = 2,
    PURPLE = 4,
    RED = 8,
    YELLOW = 16,
    SCRAP = 32,
    TENMA = 64,
    MAJIN = 128,
    NATURE = 256,
}
