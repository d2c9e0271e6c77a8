using System.Buffers.Binary;
using System.Numerics;

namespace Veylorn;

public sealed partial class ServerProvider
{
    /// <summary>
    /// The picture in a scrambled file: a header of four bytes (how much of the last word counts, and how far the words
    /// are turned), then the words. None for a file that is not of this form.
    /// </summary>
    public static byte[]? DecodeRotData(ReadOnlySpan<byte> from)
    {
        if (from.Length < 4 || from.Length % 4 != 0)
            return null;
        var (tail, turn, modulus) = (from[0], from[1], from[2]);
        var words = from[4..];
        if (tail > 3 || tail != 0 && words.IsEmpty)
            return null;

        var picture = new byte[words.Length];
        for (var at = 0; at < words.Length; at += 4)
        {
            var shift = turn + at / 4;
            var word = BitOperations.RotateLeft(BinaryPrimitives.ReadUInt32BigEndian(words[at..]), modulus == 0 ? shift : shift % modulus);
            BinaryPrimitives.WriteUInt32BigEndian(picture.AsSpan(at), word);
        }
        if (tail == 0)
            return picture;
        // The last word gives only its low bytes.
        picture.AsSpan(^tail..).CopyTo(picture.AsSpan(^4..));
        return picture[..^(4 - tail)];
    }

    /// <summary>Bundles come as they are; what is too short is none.</summary>
    public static bool DecodeXorData(ReadOnlySpan<byte> from) => from.Length > 8;
}
