using System.Globalization;
using System.Text;

namespace Veylorn;

/// <summary>The parts of a layout's text. What is zero or empty is left out, and texts are lists of bytes, so nothing needs escaping.</summary>
static class LayoutText
{
    public static string Members(params (string Key, string? Value)[] members) =>
        "{" + string.Join(',', members.Where(static member => member.Value is not null).Select(static member => $"\"{member.Key}\":{member.Value}")) + "}";

    public static string? Number(long value) => value == 0 ? null : value.ToString(CultureInfo.InvariantCulture);
    public static string? List(int[]? numbers) => List(numbers?.Select(static number => Number(number) ?? "0"));
    public static string? List(IEnumerable<string?>? items) => string.Join(',', (items ?? []).Where(static item => item is { Length: > 0 })) is { Length: > 0 } all ? $"[{all}]" : null;

    public static int[]? Encode(string text) => text.Length == 0 ? null : Array.ConvertAll(Encoding.UTF8.GetBytes(text), static value => (int)value);
    public static string Decode(int[]? bytes) => Encoding.UTF8.GetString(Array.ConvertAll(bytes ?? [], static value => (byte)value));
}
