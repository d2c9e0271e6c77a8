namespace Veylorn;

/// <summary>Says that one character is a variant of another.</summary>
public sealed class sameCharacter
{
    public int cid;
    public int src_cid;
}
