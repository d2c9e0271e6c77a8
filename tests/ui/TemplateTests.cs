using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using Veylorn.Art;

namespace Veylorn.Tests;

/// <summary>Every template file fits the classes it names, and lives and dies without an error line.</summary>
public sealed partial class TemplateTests : IDisposable
{
    static readonly ArtBook Art = new();
    static readonly SpriteImage Some = new("", new("", 1, 1), 1, 1, default, default);

    // With the game's art at hand a sprite that nobody draws is a fault.
    public TemplateTests() => Artwork.Atlases = static atlas => new(atlas, name => Art.FindSprite(name) is null ? null : Some);

    public void Dispose() => Artwork.Atlases = static _ => null;

    public static TheoryData<string> Files() => [.. Templates.Paths];

    [Theory, MemberData(nameof(Files))]
    public void Template(string path) => Assert.Empty(TemplateCheck.Run(path));

    [Fact]
    public void Styles_are_sound() => Assert.Empty(Templates.CheckStyles());

    static readonly string[] LetterSizes = ["17", "20", "23", "28", "36", "60", "96"];

    [Fact]
    public void Texts_keep_to_the_sizes_of_the_style_guide()
    {
        var others = Directory.EnumerateFiles(Templates.Folder, "*.xml", SearchOption.AllDirectories)
            .SelectMany(file => Font().Matches(File.ReadAllText(file)).Select(font => $"{Path.GetFileName(file)}: {font.Value}"))
            .Where(font => !LetterSizes.Contains(font.Split('"')[1]));

        Assert.True(!others.Any(), $"Take one of the sizes {string.Join(", ", LetterSizes)} in {string.Join("; ", others)}");
    }

    [GeneratedRegex(@"\bfont=""[^""]*""")]
    private static partial Regex Font();

    /// <summary>Named by code that came before them. Whoever writes one takes it out.</summary>
    static readonly string[] Owed = [];

    [Fact]
    public void Every_template_that_the_code_names_is_there() =>
        Assert.Equal(Owed, Texts("Veylorn.Client.dll").Where(IsTemplate).Where(path => !Templates.Exists(path)).Order(StringComparer.Ordinal));

    // A text that ends in a slash or an underscore is the beginning of a path that the code completes.
    static bool IsTemplate(string text) =>
        text.StartsWith("2D/Prefab/", StringComparison.OrdinalIgnoreCase) && text[^1] is not ('/' or '_') && !text.Contains('{');

    static IEnumerable<string> Texts(string assembly)
    {
        using var file = new PEReader(File.OpenRead(Path.Combine(AppContext.BaseDirectory, assembly)));
        var reader = file.GetMetadataReader();
        for (var at = reader.GetNextHandle(default(UserStringHandle)); !at.IsNil; at = reader.GetNextHandle(at))
            yield return reader.GetUserString(at);
    }
}
