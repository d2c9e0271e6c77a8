namespace Veylorn;

/// <summary>One scene of a story, as lists of script lines.</summary>
public sealed class daDrama
{
    public int dramaID;
    public int chapter;
    public string[]? charaList;
    public string[]? opening;
    public string[]? ending;
    public string[]?[]? battle;
    public int ver;

    /// <summary>Somebody has something to say.</summary>
    public bool isExecutable => charaList is { Length: > 0 } && (opening is { Length: > 0 } || ending is { Length: > 0 } || battle is { Length: > 0 });

    /// <summary>The same for the records of the story, which show neither placeholders nor the scenes of battles.</summary>
    public bool isExecutableForRecord => charaList is { Length: > 0 } && (IsWritten(opening) || IsWritten(ending));

    static bool IsWritten(string[]? lines) => lines is [var first, ..] && !first.StartsWith("empty", StringComparison.Ordinal);
}
