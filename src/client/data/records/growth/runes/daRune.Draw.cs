namespace Veylorn;

// Which runes a draw can bring: weapon materials give points, the points choose a table.
public sealed partial class daRune
{
    static readonly RuneTable[] Tables = Enum.GetValues<RuneTable>();

    /// <summary>Points of one material by its rarity, for a fitting kind and for another.</summary>
    static readonly (int Fitting, int Other)[] s_pointsTable = [(3, 1), (3, 1), (12, 4), (30, 10), (30, 10)];

    public static int GetRuneTablePoint(ArcanaInfo arcana, WeaponKind baseKind)
    {
        if (DataManager.weapon.getReinforce(arcana.ID) is not { } material
            || arcana.rarity < 1 || arcana.rarity > s_pointsTable.Length)
            return 0;
        var (fitting, other) = s_pointsTable[arcana.rarity - 1];
        return material.type == baseKind || material.type == WeaponKind.ALL ? fitting : other;
    }

    /// <summary>The best table that the materials reach.</summary>
    public static RuneTable GetRuneTable(IEnumerable<PanelArcanaBox.SelectedArcana> arcanaArray, WeaponKind baseKind)
    {
        var points = 0L;
        foreach (var selected in arcanaArray)
        {
            if (selected.arcana.type == CardType.WeaponReinforce)
                points += GetRuneTablePoint(selected.arcana, baseKind) * selected.selectedNum;
            else
                DebugUtils.LogError($"Irregular Arcana.  type={selected.arcana.type}");
        }
        return Tables.Last(table => (int)table <= points);
    }

    /// <summary>The lowest grade, a dash and the highest grade, as the numbers of their pictures.</summary>
    public static int[] RuneTableGrade(RuneTable table) => table switch
    {
        RuneTable.Table1 => [1, 0, 2],
        RuneTable.Table2 => [1, 0, 3],
        RuneTable.Table3 => [1, 0, 4],
        RuneTable.Table4 => [2, 0, 4],
        RuneTable.Table5 => [3, 0, 4],
        _ => [-1, -1, -1],
    };
}
