using System.Globalization;

namespace Veylorn;

/// <summary>The fields that a request posts, in their order.</summary>
public sealed class WebForm : IEnumerable<KeyValuePair<string, string>>
{
    readonly List<KeyValuePair<string, string>> _fields = [];

    public void Add(string name, string? value) => _fields.Add(new(name, value ?? ""));
    public void Add(string name, long value) => Add(name, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>The fields as they travel: name=value pairs, escaped as forms are.</summary>
    public string Encode() => string.Join('&', _fields.Select(field => $"{Escape(field.Key)}={Escape(field.Value)}"));

    internal static string Escape(string text) => Uri.EscapeDataString(text).Replace("%20", "+");

    public IEnumerator<KeyValuePair<string, string>> GetEnumerator() => _fields.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
