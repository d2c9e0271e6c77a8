namespace Veylorn;

// Prices, names and colours that every weapon screen shows.
public sealed partial class daWeapon
{
    /// <summary>Gold for a weapon compose that draws runes.</summary>
    public const int _weaponRuneComposePrice = 300000;

    /// <summary>Gold for each weapon card used as a skin.</summary>
    public const int _weaponSkinChangePrice = 500000;
    public const int _weaponSkinResetPrice = 0;
    public const string WebURLOnlyHowToSkinChangeTitle = "HELP";
    public const string WebURLOnlyHowToSkinChange = "help/about_weapon_skin.html";

    /// <summary>Weapons without a rank are shown as C.</summary>
    public enum Rank { Invalid, C, B, A, S, Max }

    sealed record Plate(string Name, Color Default, Color Top, Color Bottom);

    static readonly Plate[] Plates =
    [
        new("C", new(0, 0, 0), new(0, 0, 0), new(0, 0, 0)),
        new("C", new(0, 0, 1), new(0, 0.17f, 1), new(0, 0.12f, 0.67f)),
        new("B", new(0, 1, 0), new(0, 0.73f, 0), new(0, 0.52f, 0)),
        new("A", new(1, 0, 0), new(0.89f, 0, 0), new(0.56f, 0, 0)),
        new("S", new(1, 0, 1), new(1, 0, 1), new(163 / 255f, 0, 199 / 255f)),
    ];

    static readonly WeaponGaugeParam[] s_weaponGaugeParam =
    [
        new(20, Rgb(255, 248, 0), Rgb(255, 185, 0)),
        new(50, Rgb(255, 88, 88), Rgb(199, 0, 0)),
        new(100, Rgb(255, 114, 170), Rgb(199, 0, 127)),
        new(200, Rgb(167, 96, 255), Rgb(125, 0, 204)),
        new(999, Rgb(255, 255, 255), Rgb(195, 219, 221)),
    ];

    /// <summary>The first step that the strength doesn't overflow.</summary>
    public static WeaponGaugeParam GetGaugeColor(int maxStrength) =>
        s_weaponGaugeParam.FirstOrDefault(step => step.value >= maxStrength) ?? s_weaponGaugeParam[^1];

    /// <summary>A rank plate's colour: 1 the top of its gradient, 2 the bottom, anything else the plain one.</summary>
    public static Color GetRankColor(int rank, int no) => no switch
    {
        1 => Plates[rank].Top,
        2 => Plates[rank].Bottom,
        _ => Plates[rank].Default,
    };

    public static string GetRankName(int rank) => IsRank(rank) ? Plates[rank].Name : "";

    /// <summary>A rank that the tables know, 0 for any other.</summary>
    public static int ConvertRank(int rank) => IsRank(rank) ? rank : 0;

    public static bool IsSkinChangeEnterable() => true;

    static bool IsRank(int rank) => rank is >= 0 and < (int)Rank.Max;

    static Color Rgb(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);
}
