using System.Buffers.Binary;
using System.Numerics;

namespace Veylorn.Server;

/// <summary>The large card pictures travel with each word of four bytes rotated.</summary>
public static class ScrambledPicture
{
    const int Header = 4, Base = 5, Modulus = 31;

    public static byte[] Scramble(ReadOnlySpan<byte> picture)
    {
        var tail = picture.Length % 4;
        var file = new byte[Header + (picture.Length + 3) / 4 * 4];
        (file[0], file[1], file[2]) = ((byte)tail, Base, Modulus);
        picture.CopyTo(file.AsSpan(Header));
        // A last word that isn't full holds its bytes at the end.
        if (tail > 0)
        {
            file.AsSpan(^4..).Clear();
            picture[^tail..].CopyTo(file.AsSpan(^tail..));
        }
        for (var (at, word) = (Header, 0); at < file.Length; at += 4, word++)
        {
            var bytes = file.AsSpan(at, 4);
            BinaryPrimitives.WriteUInt32BigEndian(bytes, BitOperations.RotateRight(BinaryPrimitives.ReadUInt32BigEndian(bytes), (Base + word) % Modulus));
        }
        return file;
    }
}
