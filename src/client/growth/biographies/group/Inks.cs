/*
 * Holds the colours' tints and ink codes, adds up ink prices and formats amounts, so that the
 * rows, windows and dialogs agree on them. A colour is passed as its AbilityType number.
 */
using static Veylorn.daGroupExpansion;

namespace Veylorn;

/// <summary>How the six colours and their inks are shown.</summary>
static class Inks
{
    public const int Colours = (int)AbilityType.Max;

    /// <summary>
    /// Indexed by colour, so the order must follow AbilityType.
    /// </summary>
    public static readonly Color[] Tints = [.. new[] { "3E74D6", "8E9AB5", "8B64D8", "D9A020", "4E9F3E", "DB3F4B" }.Select(hex => Color.Parse(hex))];

    public static ItemCode Code(int colour, ItemKind kind) => DataManager.groupExpansion.GetItemCode(colour, kind);

    /// <summary>How much the steps from one level to the other take together.</summary>
    public static int Needed(int colour, ItemKind kind, int from, int to)
    {
        var (table, sum) = (DataManager.groupExpansion.GetNeedNumTable(colour, kind) ?? [], 0);
        // Entry n is the price of the step from n to n + 1, so the end level is left out: 2 to 4
        // adds entries 2 and 3. An undefined step is logged and adds nothing.
        for (var level = from; level < to; level++)
            if (level < table.Length)
                sum += table[level];
            else
                DebugUtils.LogError(kind == ItemKind.Normal ? $"素材Ａの必要個数が定義されていません _itemATable:{level}" : $"素材Ｂの必要個数が定義されていません _itemBTable:{level}");
        return sum;
    }

    /// <summary>
    /// The cap itself is still written out: with 999, a count of 999 reads "999" and 1000 reads
    /// "999+".
    /// </summary>
    public static string Capped(long count, int cap) => count > cap ? $"{cap}+" : $"{count}";

    public static string Times(int count) => count < 1 ? "-" : "×" + Capped(count, 999);
}
