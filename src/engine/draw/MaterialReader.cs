using System.Globalization;
using System.Numerics;
using System.Xml.Linq;

namespace Veylorn.Engine;

/// <summary>
/// Reads materials as bundles write them: <c>&lt;material shader="Glass" _Color="FFFFFF80" _Speed="0.5" _Detail="Effect/cloud"/></c>.
/// A main texture of its own stands inside, as the picture file in Base64.
/// </summary>
static class MaterialReader
{
    /// <summary>Throws a <see cref="FormatException"/> for a value that is neither colour, numbers nor the path of a picture.</summary>
    public static Material Read(XElement xml, string name)
    {
        var material = new Material((string?)xml.Attribute("shader") ?? "Transparent") { Name = name };
        foreach (var attribute in xml.Attributes())
        {
            var (property, value) = (attribute.Name.LocalName, attribute.Value);
            if (property == "shader")
                continue;
            if (property.EndsWith("Color", StringComparison.Ordinal))
                material.Set(property, Color.Parse(value));
            else if (value.Contains('/'))
                material.Set(property, Artwork.Pictures(value));
            else
                material.Set(property, Numbers(value));
        }
        if (xml.Value is { Length: > 0 } picture)
            material.MainTexture = Texture.FromFile(name, Convert.FromBase64String(picture));
        return material;
    }

    static Vector4 Numbers(string text)
    {
        Span<float> numbers = stackalloc float[4];
        var count = 0;
        foreach (var part in text.Split(' ', 4))
            numbers[count++] = float.Parse(part, CultureInfo.InvariantCulture);
        return new(numbers);
    }
}
