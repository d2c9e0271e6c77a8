using System.Globalization;

namespace Veylorn;

/// <summary>Ids as the settings keep them: decimal, with commas between.</summary>
static class IdText
{
    public static string Join(IEnumerable<int> ids) => string.Join(',', ids.Select(id => id.ToString(CultureInfo.InvariantCulture)));

    /// <summary>Skips what is no number.</summary>
    public static List<int> Parse(string text)
    {
        var ids = new List<int>();
        foreach (var part in text.Split(','))
            if (int.TryParse(part, CultureInfo.InvariantCulture, out var id))
                ids.Add(id);
        return ids;
    }
}
