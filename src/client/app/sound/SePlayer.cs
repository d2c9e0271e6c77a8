namespace Veylorn;

/// <summary>Plays sound effects and voices.</summary>
public sealed partial class SePlayer : Component
{
    /// <summary>Plays an effect once and answers its length in seconds.</summary>
    [Unbuilt("effects")]
    public float PlaySE(string cue)
    {
        Log.Unbuilt();
        return 0;
    }

    [Unbuilt("effects")]
    public void loadSEData() => Log.Unbuilt();

    [Unbuilt("effects")]
    public void finishLoadSEData() => Log.Unbuilt();

    /// <summary>Forgets the effects of the scene that ends.</summary>
    [Unbuilt("effects")]
    public void flashCacheSEData() => Log.Unbuilt();
}
