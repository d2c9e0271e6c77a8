namespace Veylorn.Server;

/// <summary>What goes wrong with an answer, for tests of what the game does then.</summary>
public sealed record Fault
{
    /// <summary>Answered in place of doing anything.</summary>
    public int? Result { get; init; }
    public string? Text { get; init; }
    public string? Url { get; init; }

    public TimeSpan Delay { get; init; }

    /// <summary>The request is carried out, but the connection breaks before the answer is whole.</summary>
    public bool Cut { get; init; }

    /// <summary>The request is carried out, but the answer is no JSON.</summary>
    public bool Damage { get; init; }

    /// <summary>The request is carried out, and its answer's text is changed on the way.</summary>
    public Func<string, string>? Edit { get; init; }
}
