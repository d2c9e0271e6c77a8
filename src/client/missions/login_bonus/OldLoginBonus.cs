namespace Veylorn;

/// <summary>A login bonus that is only a text.</summary>
public sealed class OldLoginBonus
{
    public string text = "";
    public int continuous_total;
}
