/*
 * Chooses motif and colour for furniture from its number alone, so a number gives the same choice
 * each time.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>What stands in the home room, as an icon.</summary>
static class Furniture
{
    static readonly string[] Kinds = ["chair", "table", "lamp", "plant", "rug", "picture", "bed", "chest", "book", "clock", "trophy", "balloon"];

    /// <summary>
    /// Kinds repeat every twelve numbers: 3001 leaves 1, "table".
    /// </summary>
    public static string MotifOf(int number) => Kinds[Math.Abs(number) % Kinds.Length];

    public static string TabMotif(int tab) => tab switch { 1 => "chair", 2 => "lamp", 3 => "picture", 4 => "house", _ => "rug" };
    public static SKColor ColorOf(int number) => Palette.OfKind(number * 5 + 1);
}
