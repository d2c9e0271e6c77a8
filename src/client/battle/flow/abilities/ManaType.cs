namespace Veylorn;

/// <summary>The orbs that a row asks for by a number.</summary>
public enum ManaType
{
    /// <summary>Each of a colour that the party has.</summary>
    PartyColour,
    /// <summary>Each of the colour of one of the row's jobs.</summary>
    BoostedJob,
    /// <summary>Each with the colours of all of the row's jobs.</summary>
    Multi,
    BoostedMulti,
}
