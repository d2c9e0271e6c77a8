namespace Veylorn;

/// <summary>The tables from which runes are drawn, each with the rune points that it takes.</summary>
public enum RuneTable { None = 0, Table1 = 30, Table2 = 40, Table3 = 80, Table4 = 120, Table5 = 300 }
