namespace Veylorn;

/// <summary>A news page that is shown once for each new stamp.</summary>
public sealed class SpecialInformation
{
    public int id, time;
}
