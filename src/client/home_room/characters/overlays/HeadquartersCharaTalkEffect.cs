namespace Veylorn;

/// <summary>The marks of a lively chat, beside each of the two.</summary>
public sealed class HeadquartersCharaTalkEffect : Headquarters2DBase
{
    public bool Left { get; set; }
}
