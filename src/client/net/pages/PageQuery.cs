using System.Globalization;

namespace Veylorn;

/// <summary>What a page's command says after its question mark: "id=3&amp;text=…". Of a key given twice the last counts.</summary>
sealed class PageQuery
{
    readonly Dictionary<string, string> _values = [];

    public PageQuery(string text)
    {
        Pieces = text.Split('&', '?');
        foreach (var piece in Pieces)
            if (piece.Split('=') is [var key, var value])
                _values[key] = value;
    }

    /// <summary>As written, also those that are no pair.</summary>
    public string[] Pieces { get; }

    public bool Has(string key) => _values.ContainsKey(key);

    /// <summary>The value without its percent signs; empty without one.</summary>
    public string Text(string key) => Uri.UnescapeDataString(_values.GetValueOrDefault(key, ""));

    /// <summary>0 for what is no number.</summary>
    public long Number(string key, long absent = 0) =>
        !_values.TryGetValue(key, out var value) ? absent
        : long.TryParse(value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public int Int(string key, int absent = -1) => Number(key, absent) is >= int.MinValue and <= int.MaxValue and var number ? (int)number : 0;
}
