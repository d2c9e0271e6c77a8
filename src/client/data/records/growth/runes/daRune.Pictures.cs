/*
 * Builds a rune's picture name from colour letter, grade and size: AttackType, Grade_3 and Size_S
 * give Party_Rune_A3_02.
 */
namespace Veylorn;

// The pictures of the runes.
public sealed partial class daRune
{
    public enum IconSize { Size_S, Size_M, Max }

    public const string AssetBundlePath = "Bundle/Party";

    /// <summary>
    /// The range check keeps the index within the five letters; a further type needs a further
    /// letter.
    /// </summary>
    public static string BundleColorWord(RuneType type) =>
        type is > RuneType.Invalid and < RuneType.Max ? "ABCDE".Substring((int)type - 1, 1) : "";

    public static int BundleGradeNo(Grade grade)
    {
        // Grade_SP is -1 and would give 0 below, so it takes 1, as Grade_1 does.
        if (grade is Grade.Grade_SP)
            return 1;
        if (grade is >= Grade.Grade_1 and <= Grade.Grade_5)
            return (int)grade + 1;
        DebugUtils.LogError($"Irregular Grade.  grade={grade}");
        return 1;
    }

    public static int BundleSizeNo(IconSize iconSize) => iconSize switch
    {
        IconSize.Size_S => 2,
        IconSize.Size_M => 1,
        _ => 0,
    };

    public static string GetRuneBundleName(RuneType type, Grade grade, IconSize iconSize) =>
        $"Party_Rune_{BundleColorWord(type)}{BundleGradeNo(grade)}_{BundleSizeNo(iconSize):D2}";
}
