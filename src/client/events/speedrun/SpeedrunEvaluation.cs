namespace Veylorn;

/// <summary>The grade of a speedrun's time.</summary>
public enum SpeedrunEvaluation { NONE, E, D, C, B, BB, BBB, A, AA, AAA, S, SS, SSS }
