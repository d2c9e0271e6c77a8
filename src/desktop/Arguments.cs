using System.Globalization;

namespace Veylorn.Desktop;

/// <summary>What was asked for on the command line.</summary>
sealed class Arguments(string[] args)
{
    /// <summary>The word after an option; null without it.</summary>
    public string? this[string option] => Array.IndexOf(args, option) is var at and >= 0 && at + 1 < args.Length ? args[at + 1] : null;

    /// <summary>All words after an option, up to the next one.</summary>
    public IEnumerable<string> After(string option) =>
        args.SkipWhile(a => a != option).Skip(1).TakeWhile(static a => !a.StartsWith("--", StringComparison.Ordinal));

    public bool Has(string option) => args.Contains(option);

    public int Number(string option, int absent) => this[option] is not { } text ? absent
        : int.TryParse(text, out var number) ? number : throw new ArgumentException($"{option} wants a whole number, not \"{text}\"");

    /// <summary>These options with their words, to hand them on.</summary>
    public IEnumerable<string> Only(params string[] options) => options.Where(Has).SelectMany(option => After(option).Prepend(option));

    public string? Shot => this["--shot"];

    public TimeProvider Clock => this["--date"] is not { } text ? TimeProvider.System
        : DateOnly.TryParseExact(text, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? new OtherDay(day)
        : throw new ArgumentException($"\"{text}\" is no date; write 2027-01-05");

    public (int Width, int Height) Size => this["--size"] is not { } text ? (1280, 720)
        : text.Split('x') is [var w, var h] && int.TryParse(w, out var width) && int.TryParse(h, out var height) ? (width, height)
        : throw new ArgumentException($"\"{text}\" is no size; write 1280x720");
}
