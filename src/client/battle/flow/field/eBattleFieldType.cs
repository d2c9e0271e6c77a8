namespace Veylorn;

/// <summary>The usual field of three lanes and six columns, or the large one of five and eight.</summary>
public enum eBattleFieldType { kBattle0306, kBattle0508C }
