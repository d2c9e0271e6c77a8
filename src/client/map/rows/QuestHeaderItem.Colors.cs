/*
 * Holds the palette of the plates and looks colours up in it. GetColor takes the row of
 * s_colorTable by the number of the ColorType and then one of its three shades by the plate's
 * index.
 */
namespace Veylorn;

// The colours of quests' plates on all maps.
public partial class QuestHeaderItem
{
    /// <summary>
    /// The order must match the rows of s_colorTable. A value added here without its row there
    /// shifts the colours after it or runs past the end of the table.
    /// </summary>
    public enum ColorType { Blue, Green, Red, SpeedrunNormal, SpeedrunSpecial, Raid, Past, GrandSaga, UniverseQuest, XwrUniverseQuest, MiraEpisode, Anniversary }

    /// <summary>By difficulty.</summary>
    public static readonly ColorType[] _BasicColor3 = [ColorType.Blue, ColorType.Green, ColorType.Red];
    /// <summary>
    /// Levels 3 and 4 repeat red. It must stay below _BasicColor3, since static fields are set in
    /// the order of the text.
    /// </summary>
    public static readonly ColorType[] _BasicColor5 = [.. _BasicColor3, ColorType.Red, ColorType.Red];

    static readonly (Color Title, Color Light, Color Dark)[] s_colorTable =
    [
        (Rgb(20, 134, 234), Rgb(13, 87, 157), Rgb(9, 61, 110)),
        (Rgb(5, 138, 0), Rgb(5, 138, 0), Rgb(3, 88, 0)),
        (Rgb(159, 0, 0), Rgb(159, 0, 0), Rgb(88, 0, 0)),
        (Rgb(135, 120, 69), Rgb(95, 81, 58), Rgb(69, 55, 32)),
        (Rgb(138, 0, 0), Rgb(153, 49, 49), Rgb(101, 2, 2)),
        (Rgb(152, 0, 129), Rgb(136, 0, 113), Rgb(69, 0, 58)),
        (Rgb(141, 68, 2), Rgb(227, 132, 12), Rgb(124, 59, 0)),
        (Rgb(116, 100, 0), Rgb(137, 128, 0), Rgb(81, 66, 0)),
        (Rgb(255, 135, 0), Rgb(204, 135, 0), Rgb(128, 69, 0)),
        (Rgb(145, 40, 55), Rgb(128, 45, 57), Rgb(73, 21, 28)),
        (Rgb(164, 117, 255), Rgb(132, 102, 216), Rgb(90, 53, 170)),
        (Rgb(159, 0, 0), Rgb(159, 0, 0), Rgb(88, 0, 0)),
    ];

    /// <param name="index">0 for the title's plate, 1 and 2 for the two of the AP, 3 and 4 for those of the difficulty.</param>
    public static Color GetColor(ColorType colorType, int index)
    {
        var (title, light, dark) = s_colorTable[(int)colorType];
        // Odd gives light, even above 0 gives dark: for Blue, 3 is (13, 87, 157) and 4 is (9, 61,
        // 110).
        return index == 0 ? title : index % 2 == 1 ? light : dark;
    }

    static Color Rgb(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);
}
