namespace Veylorn.Engine;

/// <summary>Something that a template asks for and nobody knows.</summary>
public sealed record TemplateProblem(string File, int Line, string Text)
{
    public override string ToString() => $"{File}({Line}): {Text}";
}
