namespace Veylorn;

/// <summary>One scene of a story, as lists of script lines.</summary>
[Unbuilt("the battle sections, and the tests whether it can be played")]
public sealed class daDrama
{
    public int dramaID;
    public int chapter;
    public string[]? charaList;
    public string[]? opening;
    public string[]? ending;
    public string[]?[]? battle;
    public int ver;
}
