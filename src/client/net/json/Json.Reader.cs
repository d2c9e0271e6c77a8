using System.Buffers;
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json;

namespace Veylorn;

public static partial class Json
{
    const int MaxDepth = 256;

    static readonly object True = true, False = false, Zero = 0f;
    static readonly object[] SmallInts = [.. Enumerable.Range(-128, 128 + 4096).Select(i => (object)i)];

    /// <summary>The value of a text; null when there is none, or when it is not JSON.</summary>
    public static object? Deserialize(string? text)
    {
        if (text is null)
            return null;
        var buffer = ArrayPool<byte>.Shared.Rent(Encoding.UTF8.GetMaxByteCount(text.Length));
        try
        {
            return Deserialize(buffer.AsSpan(0, Encoding.UTF8.GetBytes(text, buffer)));
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    /// <inheritdoc cref="Deserialize(string?)"/>
    public static object? Deserialize(ReadOnlySpan<byte> utf8)
    {
        if (utf8.StartsWith("\uFEFF"u8))
            utf8 = utf8[3..];
        var reader = new Utf8JsonReader(utf8, new JsonReaderOptions { MaxDepth = MaxDepth });
        try
        {
            reader.Read();
            var value = ReadValue(ref reader);
            reader.Read(); // throws when anything follows the value
            return value;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    static object? ReadValue(ref Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.StartObject => ReadObject(ref reader),
        JsonTokenType.StartArray => ReadArray(ref reader),
        JsonTokenType.String => reader.ValueSpan.IsEmpty ? "" : reader.GetString(),
        JsonTokenType.Number => ReadNumber(ref reader),
        JsonTokenType.True => True,
        JsonTokenType.False => False,
        _ => null,
    };

    static Dictionary<string, object?> ReadObject(ref Utf8JsonReader reader, int capacity = 0)
    {
        var members = new Dictionary<string, object?>(capacity);
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var key = reader.ValueIsEscaped ? reader.GetString()! : KeyTable.Get(reader.ValueSpan);
            reader.Read();
            members[key] = ReadValue(ref reader);
        }
        return members;
    }

    static List<object?> ReadArray(ref Utf8JsonReader reader)
    {
        var items = new List<object?>();
        // The rows of a table have much the same members, so the last one tells how large the next will be.
        var members = 0;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
        {
            if (reader.TokenType == JsonTokenType.StartObject)
            {
                var row = ReadObject(ref reader, members);
                members = row.Count;
                items.Add(row);
            }
            else
            {
                items.Add(ReadValue(ref reader));
            }
        }
        return items;
    }

    static object ReadNumber(ref Utf8JsonReader reader)
    {
        if (reader.ValueSpan.Contains((byte)'.'))
            return ReadFraction(reader.ValueSpan);
        if (reader.TryGetInt64(out var number))
            return (ulong)(number + 128) < (ulong)SmallInts.Length ? SmallInts[number + 128] : number == (int)number ? (int)number : (object)number;
        return SmallInts[128];
    }

    static object ReadFraction(ReadOnlySpan<byte> text)
    {
        // Up to seven digits and their power of ten are exact as floats, so one division rounds as the slow parser would.
        const int MostShort = 8;
        if (text.Length <= MostShort && !text.ContainsAnyExceptInRange((byte)'.', (byte)'9'))
        {
            var (digits, divisor) = (0, 0);
            foreach (var unit in text)
                (digits, divisor) = unit == '.' ? (digits, 1) : (digits * 10 + unit - '0', divisor * 10);
            return digits == 0 ? Zero : digits / (float)divisor;
        }
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var fraction) && fraction != 0 ? fraction : Zero;
    }

    /// <summary>
    /// One text for each member name, however many rows carry it. A slot is replaced whole when two names
    /// meet in it, so threads need no lock: the worst is one text more.
    /// </summary>
    static class KeyTable
    {
        sealed record Entry(byte[] Utf8, string Text);

        static readonly Entry?[] Slots = new Entry?[8192];

        public static string Get(ReadOnlySpan<byte> utf8)
        {
            ref var slot = ref Slots[Hash(utf8) & (Slots.Length - 1)];
            var entry = slot;
            if (entry is null || !utf8.SequenceEqual(entry.Utf8))
                slot = entry = new Entry(utf8.ToArray(), Encoding.UTF8.GetString(utf8));
            return entry.Text;
        }

        static int Hash(ReadOnlySpan<byte> utf8)
        {
            ulong head = 0, tail = 0;
            if (utf8.Length >= sizeof(ulong))
            {
                head = MemoryMarshal.Read<ulong>(utf8);
                tail = MemoryMarshal.Read<ulong>(utf8[^sizeof(ulong)..]);
            }
            else
            {
                foreach (var unit in utf8)
                    head = head << 8 | unit;
            }
            var mixed = (head ^ tail * 31 ^ (ulong)utf8.Length) * 0x9E3779B97F4A7C15;
            return (int)(mixed >> 40);
        }
    }
}
