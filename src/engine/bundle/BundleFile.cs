using System.Buffers.Binary;
using System.Text;
using System.Xml.Linq;

namespace Veylorn.Engine;

/// <summary>
/// A downloadable file with one asset: the four letters "VBDL", a version and a type in one byte each,
/// the length of the name (two bytes, little-endian), the name in UTF-8, and the payload.
/// </summary>
public sealed record BundleFile(string Name, BundleAsset Type, ReadOnlyMemory<byte> Payload)
{
    const byte Version = 1;
    const int HeaderLength = 8;

    static ReadOnlySpan<byte> Mark => "VBDL"u8;

    ModelFile? _model;

    public string Text => Encoding.UTF8.GetString(Payload.Span);

    /// <summary>The slow part of opening a model, which any thread may do.</summary>
    public void Unpack()
    {
        if (Type == BundleAsset.Model)
            (_model ??= ModelFile.Read(Payload)).Unpack(Name);
    }

    /// <summary>
    /// The asset itself; null when it is damaged or of a type that nobody writes yet. Pictures, sounds, texts, clips and
    /// materials may be opened on any thread, all else on the game's own.
    /// </summary>
    public object? Open() => Type switch
    {
        BundleAsset.Text => Text,
        BundleAsset.Texture => Texture.FromFile(Name, Payload.Span),
        BundleAsset.Sound => AudioClip.Read(Name, Payload.Span),
        BundleAsset.Template => Templates.Read(Name, Text),
        BundleAsset.Material => MaterialReader.Read(XElement.Parse(Text), Name),
        BundleAsset.Clip => ClipReader.Read(XElement.Parse(Text), Name),
        BundleAsset.Model => (_model ?? ModelFile.Read(Payload)).Build(Name),
        _ => null,
    };

    public static BundleFile OfText(string name, string text) => new(name, BundleAsset.Text, Encoding.UTF8.GetBytes(text));

    public byte[] ToBytes()
    {
        var name = Encoding.UTF8.GetBytes(Name);
        var file = new byte[HeaderLength + name.Length + Payload.Length];
        Mark.CopyTo(file);
        file[4] = Version;
        file[5] = (byte)Type;
        BinaryPrimitives.WriteUInt16LittleEndian(file.AsSpan(6), checked((ushort)name.Length));
        name.CopyTo(file, HeaderLength);
        Payload.Span.CopyTo(file.AsSpan(HeaderLength + name.Length));
        return file;
    }

    /// <summary>Null for anything but a whole bundle. The payload stays a view of <paramref name="file"/>.</summary>
    public static BundleFile? Read(ReadOnlyMemory<byte> file)
    {
        var bytes = file.Span;
        if (bytes.Length <= HeaderLength || !bytes.StartsWith(Mark) || bytes[4] != Version || !Enum.IsDefined((BundleAsset)bytes[5]))
            return null;
        var end = HeaderLength + BinaryPrimitives.ReadUInt16LittleEndian(bytes[6..]);
        return end > bytes.Length ? null
            : new(Encoding.UTF8.GetString(bytes[HeaderLength..end]), (BundleAsset)bytes[5], file[end..]);
    }
}
