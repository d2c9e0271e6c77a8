namespace Veylorn;

/// <summary>The cost borders of automatic party forming.</summary>
public sealed class AutoPartyOption
{
    public int type, cost_border1, cost_border2;
}
