/*
 * Writes values as compact JSON into one StringBuilder that all the methods append to. Write picks
 * the form by runtime type; WriteMembers and WriteItems call it again for what they contain, so
 * nesting is plain recursion. Records get their fields and keys from RecordMap, the same ones its
 * Map routine fills.
 */
using System.Globalization;
using System.Text;

namespace Veylorn;

public static partial class Json
{
    /// <summary>The text of a value, without blanks. A record becomes an object of its public fields, in their order.</summary>
    public static string Serialize(object? value)
    {
        var text = new StringBuilder();
        Write(text, value);
        return text.ToString();
    }

    static void Write(StringBuilder text, object? value)
    {
        // The order matters: a string is also enumerable and would become an array of characters,
        // a dictionary would become an array of pairs, and a char is a formattable primitive that
        // would lose its quotes.
        switch (value)
        {
            case null:
                text.Append("null");
                break;
            case string s:
                WriteString(text, s);
                break;
            case char c:
                WriteString(text, c.ToString());
                break;
            case bool b:
                text.Append(b ? "true" : "false");
                break;
            case Enum e:
                // The number, not the name.
                text.Append(e.ToString("D"));
                break;
            case float or double:
                WriteFraction(text, ((IFormattable)value).ToString(null, CultureInfo.InvariantCulture));
                break;
            // The guard keeps out types such as Guid, whose text is no JSON number.
            case IFormattable number when value.GetType().IsPrimitive || value is decimal:
                text.Append(number.ToString(null, CultureInfo.InvariantCulture));
                break;
            case IDictionary members:
                WriteMembers(text, members.Keys.Cast<object>().Select(key => (Convert.ToString(key, CultureInfo.InvariantCulture)!, members[key])));
                break;
            case IEnumerable items:
                WriteItems(text, items);
                break;
            default:
                WriteMembers(text, RecordMap.Fields(value.GetType()).Select(field => (RecordMap.KeyOf(field), field.GetValue(value))));
                break;
        }
    }

    static void WriteMembers(StringBuilder text, IEnumerable<(string Key, object? Value)> members)
    {
        // Doubles as a flag: if it is still the opening brace after the loop, nothing was written
        // and both braces are due.
        var separator = '{';
        foreach (var (key, value) in members)
        {
            text.Append(separator);
            WriteString(text, key);
            text.Append(':');
            Write(text, value);
            separator = ',';
        }
        text.Append(separator == '{' ? "{}" : "}");
    }

    static void WriteItems(StringBuilder text, IEnumerable items)
    {
        var separator = '[';
        foreach (var item in items)
        {
            text.Append(separator);
            Write(text, item);
            separator = ',';
        }
        text.Append(separator == '[' ? "[]" : "]");
    }

    // The reader takes an exponent without a point for 0, and JSON knows no infinity.
    static void WriteFraction(StringBuilder text, string number)
    {
        var exponent = number.IndexOf('E');
        // 1E+20 becomes 1.0E+20, which ReadNumber passes to ReadFraction; 1.5E+20 stays as it is.
        if (exponent > 0 && !number.Contains('.'))
            number = number.Insert(exponent, ".0");
        // NaN and both infinities end in a letter, so they are written as 0.
        text.Append(char.IsAsciiDigit(number[^1]) ? number : "0");
    }

    static void WriteString(StringBuilder text, string value)
    {
        text.Append('"');
        foreach (var c in value)
        {
            switch (c)
            {
                case '"' or '\\': text.Append('\\').Append(c); break;
                case '\n': text.Append("\\n"); break;
                case '\r': text.Append("\\r"); break;
                case '\t': text.Append("\\t"); break;
                case < ' ': text.Append($"\\u{(int)c:x4}"); break;
                default: text.Append(c); break;
            }
        }
        text.Append('"');
    }
}
