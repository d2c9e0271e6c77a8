namespace Veylorn;

/// <summary>The stat that a party-wide ability acts on.</summary>
public enum AbilityApplyType { Attack, Move, Defence, CriRate, CriDmg, AttackFlag }
