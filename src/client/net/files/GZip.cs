/*
 * Packs bytes into a gzip stream and unpacks them again, with the whole content held in memory.
 */
using System.IO.Compression;

namespace Veylorn;

static class GZip
{
    public static byte[] Pack(ReadOnlySpan<byte> content)
    {
        var packed = new MemoryStream();
        // The gzip stream must be closed before the result is taken, because closing it writes the
        // last block and the checksum.
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
            gzip.Write(content);
        return packed.ToArray();
    }

    /// <exception cref="InvalidDataException">It is damaged.</exception>
    public static byte[] Unpack(byte[] packed, int start = 0)
    {
        var content = new MemoryStream(packed.Length * 4);
        using (var gzip = new GZipStream(new MemoryStream(packed, start, packed.Length - start), CompressionMode.Decompress))
            gzip.CopyTo(content);
        return content.ToArray();
    }
}
