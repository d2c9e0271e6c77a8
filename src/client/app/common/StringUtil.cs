using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Veylorn;

/// <summary>Texts that many screens share: numbers, typed names, and texts without their markup.</summary>
public static partial class StringUtil
{
    const int CacheLimit = 64;

    /// <summary>Counters redraw the same numbers again and again; their texts are made once.</summary>
    static readonly ConcurrentDictionary<(long, string), string> Numbers = new();

    public static string IntToString(int val, bool isCache = true) => NumberText(val, "", isCache);
    public static string IntToString(int val, string format, bool isCache = true) => NumberText(val, format, isCache);
    public static string LongToString(long val, bool isCache = true) => NumberText(val, "", isCache);

    static string NumberText(long val, string format, bool isCache)
    {
        if (Numbers.TryGetValue((val, format), out var text))
            return text;
        text = val.ToString(format, CultureInfo.InvariantCulture);
        if (isCache)
            Numbers.TryAdd((val, format), text);
        return text;
    }

    /// <summary>Each scene has numbers of its own: the scene changer drops those of the last one.</summary>
    public static void ResetIntToStringDictionary()
    {
        if (Numbers.Count >= CacheLimit)
            Numbers.Clear();
    }

    /// <summary>For labels that run downwards.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? GetVerticalString(string? text) => text?.Replace('ー', '｜');

    public static string ToHex(byte[]? bytes) => bytes is null ? "" : Convert.ToHexStringLower(bytes);

    /// <summary>Takes the markup away in pairs; a tag without its partner stays.</summary>
    public static string RemoveBBCode(string input)
    {
        input = LineBreak().Replace(input, "");
        foreach (var pair in StylePairs)
            input = pair.Replace(input, "$1");
        input = LinkPair().Replace(input, "$2");
        input = OpacityTag().Replace(input, "");
        return ColorPair().Replace(input, "$2");
    }

    /// <summary>Takes every tag away, with a partner or without.</summary>
    public static string RemoveBBCodeTag(string input) => AnyTag().Replace(LineBreak().Replace(input, ""), "");

    const RegexOptions AnyCase = RegexOptions.IgnoreCase | RegexOptions.CultureInvariant;

    static readonly Regex[] StylePairs =
        [.. new[] { "b", "i", "u", "s", "sub", "sup", "c" }.Select(tag => new Regex($@"\[{tag}\](.+?)\[/{tag}\]", AnyCase))];

    [GeneratedRegex(@"\n|\\n", AnyCase)]
    private static partial Regex LineBreak();

    [GeneratedRegex(@"\[url=(.+?)\](.+?)\[/url\]", AnyCase)]
    private static partial Regex LinkPair();

    [GeneratedRegex(@"\[[0-9A-F]{2}\]", AnyCase)]
    private static partial Regex OpacityTag();

    [GeneratedRegex(@"\[([0-9A-F]{6}|[0-9A-F]{8})\](.+?)\[-\]", AnyCase)]
    private static partial Regex ColorPair();

    [GeneratedRegex(@"\[(/?(b|i|u|s|sup|sub|c)|[0-9A-F]{2}|[0-9A-F]{6}|[0-9A-F]{8}|url=.+?|/url|-)\]", AnyCase)]
    private static partial Regex AnyTag();
}
