namespace Veylorn;

/// <summary>Plays sound effects and voices.</summary>
public sealed class SePlayer : Component
{
    [Unbuilt("effects")]
    public void loadSEData() => Log.Unbuilt();
}
