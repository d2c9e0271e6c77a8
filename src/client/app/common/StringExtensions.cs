using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;

namespace Veylorn;

public static partial class StringExtensions
{
    // Half-width U+FF61 to U+FF9D in order, and the letters that a voiced or semi-voiced mark turns into another.
    const string Kana = "。「」、・ヲァィゥェォャュョッーアイウエオカキクケコサシスセソタチツテトナニヌネノハヒフヘホマミムメモヤユヨラリルレロワン";
    const string Plain = "ウカキクケコサシスセソタチツテトハヒフヘホ", Voiced = "ヴガギグゲゴザジズゼゾダヂヅデドバビブベボ";
    const string PlainHa = "ハヒフヘホ", SemiVoiced = "パピプペポ";
    const char FirstKana = '\uFF61', VoicedMark = '\uFF9E', SemiVoicedMark = '\uFF9F', FullWidthTilde = '\uFF5E', WaveDash = '\u301C';

    public static bool FastEquals(this string? str, string? item) => string.Equals(str, item);
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? str) => string.IsNullOrEmpty(str);

    /// <summary>Floors are counted from 0 and shown from 1.</summary>
    public static string ToFloor(this int floorIndex) => StringUtil.IntToString(floorIndex + 1);

    /// <summary>The full-width form of a typed name. A mark that fits no letter is dropped together with the letter.</summary>
    [return: NotNullIfNotNull(nameof(s))]
    public static string? ToZenkaku(this string? s)
    {
        if (s.IsNullOrEmpty())
            return s;
        var text = new StringBuilder(s.Length);
        for (var i = 0; i < s.Length; i++)
        {
            var c = s[i];
            if (c is >= FirstKana and <= VoicedMark)
            {
                var voiced = Follows(s, ref i, VoicedMark);
                var semiVoiced = Follows(s, ref i, SemiVoicedMark);
                if (ToKana(c, voiced, semiVoiced) is { } kana)
                    text.Append(kana);
                continue;
            }
            text.Append(c switch
            {
                ' ' => '\u3000',
                '"' => '\u201D',
                '\'' => '\u2019',
                '-' => '\u2010',
                '\\' => '\uFFE5',
                'ゔ' => 'ヴ',
                '~' or FullWidthTilde => WaveDash,
                > ' ' and < '~' => (char)(c - '!' + '\uFF01'),
                _ => c,
            });
        }
        return text.Length == 0 ? s : text.ToString();
    }

    static bool Follows(string s, ref int i, char mark)
    {
        if (i + 1 >= s.Length || s[i + 1] != mark)
            return false;
        i++;
        return true;
    }

    static char? ToKana(char halfWidth, bool voiced, bool semiVoiced)
    {
        if (halfWidth == VoicedMark || voiced && semiVoiced)
            return null;
        var kana = Kana[halfWidth - FirstKana];
        if (!voiced && !semiVoiced)
            return kana;
        var index = (voiced ? Plain : PlainHa).IndexOf(kana);
        return index < 0 ? null : (voiced ? Voiced : SemiVoiced)[index];
    }

    /// <summary>The bytes that a text writes in hexadecimal; a pair that is none counts as 0.</summary>
    public static byte[] HexToBytes(this string byteString)
    {
        if (byteString.Length % 2 != 0)
            byteString = "0" + byteString;
        var bytes = new byte[byteString.Length / 2];
        for (var i = 0; i < bytes.Length; i++)
            byte.TryParse(byteString.AsSpan(i * 2, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out bytes[i]);
        return bytes;
    }
}
