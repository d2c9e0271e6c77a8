namespace Veylorn.Tests;

/// <summary>Every template file fits the classes it names, and lives and dies without an error line.</summary>
public sealed class TemplateTests
{
    public static TheoryData<string> Files() => [.. Templates.Paths];

    [Theory, MemberData(nameof(Files))]
    public void Template(string path) => Assert.Empty(TemplateCheck.Run(path));

    [Fact]
    public void Styles_are_sound() => Assert.Empty(Templates.CheckStyles());
}
