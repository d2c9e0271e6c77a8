namespace Veylorn;

public static partial class StringUtil
{
    /// <summary>What the game's font can draw; everything when its list is missing.</summary>
    static readonly Lazy<HashSet<char>?> _fontCharList = new(() => Resources.LoadText("Data/SystemFontTxt")?.ToHashSet());

    /// <summary>Leaves of a typed text what the input field takes.</summary>
    public static string? ValidateTxt(string? txt, WkitInputValidatorCustom.Validation mode) => mode switch
    {
        WkitInputValidatorCustom.Validation.None => txt,
        WkitInputValidatorCustom.Validation.Numbers => Keep(txt, char.IsAsciiDigit),
        WkitInputValidatorCustom.Validation.Alphanumeric => Keep(txt, char.IsAsciiLetterOrDigit),
        WkitInputValidatorCustom.Validation.Veylorn => Keep(txt, c => _fontCharList.Value?.Contains(c) ?? true),
        _ => "",
    };

    static string Keep(string? txt, Func<char, bool> isTaken) => string.Concat((txt ?? "").Where(isTaken));
}
