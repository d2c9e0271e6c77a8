namespace Veylorn;

/// <summary>The time of raised gains that runs until <see cref="validtime"/>.</summary>
public sealed class FeverInfo
{
    public FeverType type;
    public int val;
    public int validtime;
}

public enum FeverType
{
    None,
    Fever,
    GreatFever,
}

public sealed class RushInfo
{
    /// <summary>Battles left.</summary>
    public int validcnt;
}
