using static Veylorn.LayoutText;

namespace Veylorn;

/// <summary>What one script of a piece remembers between visits.</summary>
public sealed class InteriorGimmickData
{
    /// <summary>Names the script within its piece. It is written as it is, so it has no quotation marks or backslashes.</summary>
    public string guid = "";

    public int c, v0, v1, sv0, sv1;

    /// <summary>Texts in UTF-8.</summary>
    public int[]? s0, ss0;

    public InteriorGimmickData Clone() => new() { guid = guid, c = c, v0 = v0, v1 = v1, sv0 = sv0, sv1 = sv1, s0 = s0?.ToArray(), ss0 = ss0?.ToArray() };

    /// <summary>Empty when there is nothing to remember.</summary>
    internal string ToJson()
    {
        (string Key, string? Value)[] state =
            [("c", Number(c)), ("v0", Number(v0)), ("v1", Number(v1)), ("s0", List(s0)), ("sv0", Number(sv0)), ("sv1", Number(sv1)), ("ss0", List(ss0))];
        return state.All(static member => member.Value is null) ? "" : Members([("guid", $"\"{guid}\""), .. state]);
    }
}
