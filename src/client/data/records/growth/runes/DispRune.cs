namespace Veylorn;

/// <summary>A rune in the lists of the rune-set screen.</summary>
public sealed record DispRune(int RuneId, bool IsNew);
