namespace Veylorn;

public enum CardFlag
{
    Normal,
    /// <summary>The player hasn't met the character yet: lists mark the card and don't let it be chosen.</summary>
    Encount,
}
