namespace Veylorn;

/// <summary>The rank of a sortie, with minus (M), plain (N) and plus (P) grades.</summary>
public enum SortieEvaluation
{
    E_N = 1, D_N, C_N, B_M, B_N, B_P, A_M, A_N, A_P, S_N, S_P, SS_N, SS_P, SSS_N, SSS_P,
}
