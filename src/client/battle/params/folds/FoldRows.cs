namespace Veylorn;

/// <summary>Those of a unit's rows that can change one stat, so that a hit need not walk them all.</summary>
internal readonly record struct FoldRows(FoldStat Stat, (skillParameter Row, AbilityFold Fold)[] Rows)
{
    public static FoldRows Of(FoldStat stat, skillParameter[] rows) => new(stat,
    [
        .. from row in rows
        let fold = AbilityFold.Of(row.ability)
        where fold is not null && fold.Columns.Of(stat) != FoldColumns.None
        select (row, fold),
    ]);
}
