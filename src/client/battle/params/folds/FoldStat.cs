namespace Veylorn;

/// <summary>What abilities are folded into. Critical rate, critical damage and heal are sums; the others are products.</summary>
internal enum FoldStat { Attack, Move, Defence, CriRate, CriDmg, AttackSpeed, Heal }
