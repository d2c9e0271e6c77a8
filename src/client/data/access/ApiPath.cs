using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;

namespace Veylorn;

/// <summary>
/// A path with its query, written as it goes over the wire. Numbers and enumerations stand in decimal, flags as 0 or 1,
/// texts percent-encoded, so no value can add a field of its own:
/// <code>$"/quest/treasure?type={questType}&amp;qid={questId}"</code>
/// A hole with a key is a whole field. It is left out for null, repeated for each value of a list, and finds its own ? or &amp;:
/// <code>$"/tutorial?tid={step}{userName:name}"    $"/friend/remove_offer{friendIds:fid}"</code>
/// A string is no path, for its values would go out raw; so in a choice between two, one of them needs a cast to <see cref="ApiPath"/>.
/// </summary>
[InterpolatedStringHandler]
public readonly struct ApiPath(int literalLength, int holes)
{
    readonly StringBuilder _text = new(literalLength + 8 * holes);

    public void AppendLiteral(string text) => _text.Append(text);

    public void AppendFormatted(long value) => _text.Append(CultureInfo.InvariantCulture, $"{value}");
    public void AppendFormatted(bool value) => _text.Append(value ? '1' : '0');
    public void AppendFormatted(string? value) => _text.Append(Uri.EscapeDataString(value ?? ""));
    public void AppendFormatted<E>(E value) where E : struct, Enum => AppendFormatted(Convert.ToInt64(value));

    public void AppendFormatted(long? value, string format)
    {
        if (value is { } number)
            Field(format).AppendFormatted(number);
    }

    public void AppendFormatted(string? value, string format)
    {
        if (value is not null)
            Field(format).AppendFormatted(value);
    }

    public void AppendFormatted<N>(IEnumerable<N>? values, string format) where N : IBinaryInteger<N>
    {
        foreach (var value in values ?? [])
            Field(format).AppendFormatted(long.CreateTruncating(value));
    }

    /// <summary>Adds a field to the end; for queries that only a loop can build.</summary>
    public ApiPath With(string key, long value)
    {
        Field(key).AppendFormatted(value);
        return this;
    }

    public ApiPath With(string key, string value)
    {
        Field(Uri.EscapeDataString(key)).AppendFormatted(value);
        return this;
    }

    ApiPath Field(string key)
    {
        var path = _text.ToString();
        if (!path.EndsWith('?') && !path.EndsWith('&'))
            _text.Append(path.Contains('?') ? '&' : '?');
        _text.Append(key).Append('=');
        return this;
    }

    public override string ToString() => _text.ToString();
}
