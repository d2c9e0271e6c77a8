/*
 * Matches names against a form, takes out the numbers and text that stood for its marks, and can
 * turn a form into sample names. Match compares the literal start first, then walks form and name
 * together, calling itself at a "*" to try the rest of the form. What it finds is gathered per
 * call and handed over as NameParts.
 */
namespace Veylorn.Art;

/// <summary>A form of names: "#" stands for digits, "*" for anything. Upper and lower case are the same.</summary>
sealed class NamePattern(string form)
{
    readonly string _start = form[..(form.AsSpan().IndexOfAny('#', '*') is var mark and >= 0 ? mark : form.Length)];

    public bool HasMarks => _start != form;

    /// <summary>The digits and the text that stood for the marks; null when the name has another form.</summary>
    public NameParts? Match(string name)
    {
        // Refuses most misfits before a list is made; the walk below still begins at 0.
        if (!name.StartsWith(_start, StringComparison.OrdinalIgnoreCase))
            return null;
        var numbers = new List<int>();
        var text = "";
        return Match(0, name, 0, numbers, ref text) ? new(name, [.. numbers], text) : null;
    }

    bool Match(int at, string name, int from, List<int> numbers, ref string text)
    {
        for (; at < form.Length; at++)
            switch (form[at])
            {
                case '#':
                    var end = from;
                    while (end < name.Length && char.IsAsciiDigit(name[end]))
                        end++;
                    // The whole run of digits is taken and none given back, so "#5" can't match
                    // "15". A number too large for an int is no match either.
                    if (end == from || !int.TryParse(name.AsSpan(from, end - from), out var number))
                        return false;
                    numbers.Add(number);
                    from = end;
                    // Neighbouring marks are one number of any length: "##" takes "7" as well as
                    // "123".
                    while (at + 1 < form.Length && form[at + 1] == '#')
                        at++;
                    break;
                case '*':
                    // Shortest first: "*_#" on "a_b_2" fails with "a" and succeeds with "a_b".
                    for (var rest = from; rest <= name.Length; rest++)
                    {
                        var count = numbers.Count;
                        if (Match(at + 1, name, rest, numbers, ref text))
                        {
                            // Set after the inner call returns, so the first "*" overwrites what
                            // later ones left.
                            text = name[from..rest];
                            return true;
                        }
                        // Numbers from the failed attempt must not stay in the result.
                        numbers.RemoveRange(count, numbers.Count - count);
                    }
                    return false;
                default:
                    if (from >= name.Length || char.ToUpperInvariant(name[from]) != char.ToUpperInvariant(form[at]))
                        return false;
                    from++;
                    break;
            }
        return from == name.Length;
    }

    /// <summary>Names of this form, for a sheet of samples.</summary>
    public IEnumerable<string> Samples()
    {
        var marks = form.Count(c => c == '#');
        if (marks == 0)
            return [form.Replace("*", "")];
        var last = form.LastIndexOf('#');
        var first = last;
        while (first > 0 && form[first - 1] == '#')
            first--;
        // Only the last group varies: "A#_##" gives A0_01 to A0_04, as earlier groups keep their
        // first sample.
        return (last == first ? Enumerable.Range(0, 10) : Enumerable.Range(1, 4))
            .Select(n => new NamePattern(form[..first] + n.ToString().PadLeft(last - first + 1, '0') + form[(last + 1)..]))
            .SelectMany(p => p.Samples().Take(1));
    }
}

/// <param name="Numbers">What stood for each group of "#".</param>
/// <param name="Text">What stood for the first "*".</param>
readonly record struct NameParts(string Name, int[] Numbers, string Text)
{
    /// <summary>
    /// The last group; 0 may also mean there was none.
    /// </summary>
    public int Number => Numbers.Length > 0 ? Numbers[^1] : 0;
    public int First => Numbers.Length > 0 ? Numbers[0] : 0;
}
