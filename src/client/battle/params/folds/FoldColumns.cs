namespace Veylorn;

/// <summary>The parameter in which a kind keeps its value for each stat.</summary>
/// <param name="Skill">Takes the place of <paramref name="Attack"/> for a skill's damage.</param>
internal readonly record struct FoldColumns(
    int Attack, int Move, int Defence, int CriRate = FoldColumns.None, int CriDmg = FoldColumns.None,
    int Speed = FoldColumns.None, int Heal = FoldColumns.None, int Skill = FoldColumns.None)
{
    public const int None = -1;

    public static bool IsSum(FoldStat stat) => stat is FoldStat.CriRate or FoldStat.CriDmg or FoldStat.Heal;
    public static float Neutral(FoldStat stat) => IsSum(stat) ? 0 : 1;
    public static float Join(FoldStat stat, float total, float term) => IsSum(stat) ? total + term : total * term;

    public int Of(FoldStat stat, eDamageType damageType = eDamageType.Normal) => stat switch
    {
        FoldStat.Attack => damageType == eDamageType.Skill && Skill != None ? Skill : Attack,
        FoldStat.Move => Move,
        FoldStat.Defence => Defence,
        FoldStat.CriRate => CriRate,
        FoldStat.CriDmg => CriDmg,
        FoldStat.AttackSpeed => Speed,
        _ => Heal,
    };
}
