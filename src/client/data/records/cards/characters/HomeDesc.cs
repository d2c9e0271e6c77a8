namespace Veylorn;

/// <summary>A region that characters come from.</summary>
public sealed class HomeDesc
{
    public int home_id;
    public string? name;
}
