/*
 * Turns attribute text into a value of a given type. Read tries the table of readers first, then
 * enums, then arrays and lists, for which it calls itself on each element; vectors, rotations and
 * scales come down to Numbers. Text that doesn't fit throws, mostly a FormatException, and it is
 * for the caller to catch it and report the place.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Reads the values that templates write as text.</summary>
static class ValueReader
{
    /// <summary>
    /// Keeps the point as decimal sign on every machine; under a culture with a decimal comma "1.5"
    /// would not be read as one and a half.
    /// </summary>
    static readonly CultureInfo Plain = CultureInfo.InvariantCulture;

    /// <summary>
    /// Read looks here before it parses any enum, so "tl" works wherever the enum has a TopLeft.
    /// </summary>
    static readonly Dictionary<string, string> Short = new(StringComparer.OrdinalIgnoreCase)
    {
        ["tl"] = "TopLeft", ["t"] = "Top", ["tr"] = "TopRight", ["l"] = "Left", ["c"] = "Center", ["r"] = "Right",
        ["bl"] = "BottomLeft", ["b"] = "Bottom", ["br"] = "BottomRight", ["h"] = "Horizontal", ["v"] = "Vertical",
    };

    /// <summary>
    /// Found by exact type. An atlas or texture that Artwork doesn't have becomes an empty one made
    /// with that text, while a missing clip throws. The vectors' default is not reached, since
    /// Numbers gives the exact count or throws.
    /// </summary>
    static readonly Dictionary<Type, Func<string, object>> Readers = new()
    {
        [typeof(string)] = static t => t.Replace("\\n", "\n"),
        [typeof(int)] = static t => int.Parse(t, Plain),
        [typeof(long)] = static t => long.Parse(t, Plain),
        [typeof(float)] = static t => float.Parse(t, Plain),
        [typeof(double)] = static t => double.Parse(t, Plain),
        [typeof(bool)] = static t => t switch { "1" or "true" => true, "0" or "false" => false, _ => throw new FormatException($"\"{t}\" is neither 1 nor 0") },
        [typeof(Color)] = static t => Color.Parse(t),
        [typeof(Vector2)] = static t => Numbers(t, 2) is [var x, var y] ? new Vector2(x, y) : default,
        [typeof(Vector3)] = static t => Numbers(t, 3, 0) is [var x, var y, var z] ? new Vector3(x, y, z) : default,
        [typeof(Vector4)] = static t => Numbers(t, 4) is [var x, var y, var z, var w] ? new Vector4(x, y, z, w) : default,
        [typeof(Quaternion)] = static t => Rotation(t),
        [typeof(Curve)] = Curve.Parse,
        [typeof(Anchors)] = Anchors.Parse,
        [typeof((Color, Color))] = static t => t.Split(' ') is [var top, var bottom] ? (Color.Parse(top), Color.Parse(bottom)) : throw new FormatException($"\"{t}\" is not two colours"),
        [typeof(SpriteAtlas)] = static t => Artwork.Atlas(t) ?? new SpriteAtlas(t, static _ => null),
        [typeof(Texture)] = static t => Artwork.Pictures(t) ?? new Texture(t, 0, 0),
        [typeof(Material)] = static t => new Material(t),
        [typeof(Mesh)] = static t => t == "Plane" ? Mesh.Plane() : throw new FormatException($"\"{t}\" is no mesh; there is Plane"),
        [typeof(Clip)] = static t => Templates.Clip(t) ?? throw new FormatException($"there is no clip \"{t}\""),
    };

    public static object Read(Type type, string text)
    {
        // An int? is read as an int.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (Readers.TryGetValue(type, out var read))
            return read(text);
        // TryParse also takes numbers, so IsDefined is needed to turn down one like "99" that no
        // member has.
        if (type.IsEnum)
            return Enum.TryParse(type, Short.GetValueOrDefault(text, text), ignoreCase: true, out var value) && Enum.IsDefined(type, value) ? value
                : throw new FormatException($"\"{text}\" is none of {string.Join(", ", Enum.GetNames(type))}");
        if (ElementOf(type) is { } element)
        {
            // Numbers part at blanks; what may itself contain a blank parts at semicolons.
            var parts = text.Split(element.IsPrimitive || element.IsEnum || element == typeof(Color) ? ' ' : ';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            // Empty pieces are dropped, so empty text gives an empty array. An int[] is written "1
            // 2 3", a Vector2[] "0 0; 1 2", and an int[][] "1 2; 3 4", where the inner call parts
            // at the blanks.
            var list = Array.CreateInstance(element, parts.Length);
            for (var i = 0; i < parts.Length; i++)
                list.SetValue(Read(element, parts[i]), i);
            // Declared as Array, the list goes to the constructor of List<T> as one argument; as
            // an object[] it would be spread over several.
            return type.IsArray ? list : Activator.CreateInstance(type, list)!;
        }
        throw new FormatException($"a {type.Name} can't be written in a template");
    }

    /// <summary>
    /// Null for whatever is neither an array nor exactly a List&lt;T&gt;; classes derived from it
    /// and interfaces don't count.
    /// </summary>
    public static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;

    /// <summary>Whether several components share a value: those must be read anew for each.</summary>
    public static bool IsShared(object value) => value is not (Material or IList);

    /// <summary>
    /// A single number turns about z: "90" gives (0, 0, 90). With a blank it is read as a vector,
    /// so "10 20" gives (10, 20, 0).
    /// </summary>
    public static Quaternion Rotation(string text) =>
        Angles.ToRotation(text.Contains(' ') ? (Vector3)Read(typeof(Vector3), text) : new(0, 0, float.Parse(text, Plain)));

    /// <summary>One number counts for x and y.</summary>
    public static Vector3 Scale(string text) =>
        Numbers(text.Contains(' ') ? text : $"{text} {text}", 3, 1) is [var x, var y, var z] ? new(x, y, z) : Vector3.One;

    /// <param name="rest">Stands for a missing last number.</param>
    public static float[] Numbers(string text, int count, float? rest = null)
    {
        var numbers = Array.ConvertAll(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), static t => float.Parse(t, Plain));
        // Fills in one number at most: with a count of 3 and a rest of 1, "2 3" becomes 2 3 1, but
        // a lone "2" throws. Scale therefore doubles a single number before it comes here.
        if (rest is { } last && numbers.Length == count - 1)
            numbers = [.. numbers, last];
        // Callers match on the exact length and rely on this.
        return numbers.Length == count ? numbers : throw new FormatException($"\"{text}\" is not {count} numbers");
    }
}
