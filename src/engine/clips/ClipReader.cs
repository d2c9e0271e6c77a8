/*
 * Turns a clip's XML into a Clip. Read sends "part" elements to ReadPart, which adds a track for
 * each attribute but "node" and "curve" to the list it is handed, and "event" elements to
 * ReadEvent. What a "like" clip offers is shifted back by "from", and a track of its gives way to
 * one read here for the same node and property. Bad input throws, so no half-read clip is
 * returned.
 */
using System.Globalization;
using System.Numerics;
using System.Xml.Linq;

namespace Veylorn.Engine;

/// <summary>Reads clips as templates and the files below content/clips write them.</summary>
static class ClipReader
{
    static readonly CultureInfo Plain = CultureInfo.InvariantCulture;

    /// <summary>Throws a <see cref="FormatException"/> that says what is wrong.</summary>
    public static Clip Read(XElement xml, string name)
    {
        var like = (string?)xml.Attribute("like") is { } other ? Templates.Clip(other) ?? throw new FormatException($"there is no clip \"{other}\" to be like") : null;
        var from = Number((string?)xml.Attribute("from") ?? "0");
        var tracks = new List<ClipTrack>();
        // Only inherited events are shifted. With from = 2, one at 1.5 lands on -0.5 and is
        // dropped, while one at 2.5 is called at 0.5.
        var events = (like?.Events ?? []).Select(e => e with { Time = e.Time - from }).Where(static e => e.Time >= 0).ToList();
        foreach (var part in xml.Elements())
            switch (part.Name.LocalName)
            {
                case "part": ReadPart(part, tracks); break;
                case "event": events.Add(ReadEvent(part)); break;
                default: throw new FormatException($"a clip has parts and events, no \"{part.Name}\"");
            }
        // Times before the beginning stay: values at the beginning lie between them and the next.
        foreach (var track in like?.Tracks ?? [])
            if (!tracks.Exists(own => own.Node == track.Node && own.Property == track.Property))
                tracks.Add(track with { Times = Array.ConvertAll(track.Times, time => time - from) });
        // The last key counts as a track's latest, which holds only while times ascend. Without
        // tracks and events the length is 0, where Max alone would throw.
        var last = tracks.Select(static t => t.Times[^1]).Concat(events.Select(static e => e.Time)).DefaultIfEmpty(0).Max();
        return new((string?)xml.Attribute("name") ?? name, xml.Attribute("length") is { } length ? Number(length.Value) : last)
        {
            Wrap = xml.Attribute("wrap") is { } wrap ? (ClipWrap)ValueReader.Read(typeof(ClipWrap), wrap.Value) : like?.Wrap ?? ClipWrap.Once,
            Tracks = tracks,
            Events = [.. events.OrderBy(static e => e.Time)],
        };
    }

    static void ReadPart(XElement part, List<ClipTrack> tracks)
    {
        var node = (string?)part.Attribute("node") ?? "";
        var curve = part.Attribute("curve") is { } named ? Curve.Parse(named.Value) : null;
        foreach (var attribute in part.Attributes())
            if (attribute.Name.LocalName is not ("node" or "curve") and var property)
            {
                var keys = attribute.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                // "0:0,0 1.5:10,20" gives the times 0 and 1.5 with (0, 0, 0, 0) and (10, 20, 0,
                // 0). Nothing sorts the keys, yet ClipTrack.At searches the times by halves, so
                // they must be written in ascending order.
                tracks.Add(new(node, property, Array.ConvertAll(keys, static k => Number(Halves(k).Time)), Array.ConvertAll(keys, k => Value(property, Halves(k).Value)), curve));
            }
    }

    static (string Time, string Value) Halves(string key) =>
        key.IndexOf(':') is > 0 and var colon ? (key[..colon], key[(colon + 1)..]) : throw new FormatException($"\"{key}\" is no time:value");

    static Vector4 Value(string property, string text)
    {
        // The ending "olor" also lets in a component's member, as in "Class.Color". Text that is
        // no colour goes on to be read as numbers.
        if (Color.TryParse(text, out var color) && (property == "color" || property.EndsWith("olor", StringComparison.Ordinal)))
            return new(color.R, color.G, color.B, color.A);
        var numbers = Array.ConvertAll(text.Split(','), Number);
        // One number scales x and y, and turns about z.
        return (property, numbers) switch
        {
            ("scale", [var s]) => new(s, s, 1, 0),
            ("scale", [var x, var y]) => new(x, y, 1, 0),
            ("rot", [var z]) => new(0, 0, z, 0),
            (_, [var x]) => new(x, 0, 0, 0),
            (_, [var x, var y]) => new(x, y, 0, 0),
            (_, [var x, var y, var z]) => new(x, y, z, 0),
            (_, [var x, var y, var z, var w]) => new(x, y, z, w),
            _ => throw new FormatException($"\"{text}\" is no value for {property}"),
        };
    }

    static ClipEvent ReadEvent(XElement xml)
    {
        // A number wins over a text if both are given; with neither, the argument stays null.
        object? argument = (string?)xml.Attribute("text");
        if (xml.Attribute("number") is { } number)
            argument = Number(number.Value);
        return new(Number((string?)xml.Attribute("time") ?? "0"), (string?)xml.Attribute("call") ?? throw new FormatException("an event needs call=\"Method\""), argument);
    }

    static float Number(string text) => float.Parse(text, Plain);
}
