using System.Buffers.Binary;
using System.IO.Compression;
using System.Security.Cryptography;

namespace Veylorn.Server;

/// <summary>One table of the game, ready to be sent.</summary>
public sealed class MasterTable
{
    /// <summary>The answer's JSON, gzipped once.</summary>
    public byte[] Packed { get; }

    /// <summary>Another content has another version. Never 0, which would mean "don't keep".</summary>
    public int Version { get; }

    /// <summary>Some of it comes to a newcomer only with a later day.</summary>
    public bool Grows { get; }

    public MasterTable(byte[] file)
    {
        Grows = file.AsSpan().IndexOf("\"from_day\""u8) >= 0;
        Version = BinaryPrimitives.ReadInt32LittleEndian(SHA256.HashData(file)) & int.MaxValue | 1;
        var answer = new MemoryStream();
        using (var packer = new GZipStream(answer, CompressionLevel.Optimal))
        {
            packer.Write("{\"res\":0,"u8);
            packer.Write(file.AsSpan(file.AsSpan().IndexOf((byte)'{') + 1));
        }
        Packed = answer.ToArray();
    }
}
