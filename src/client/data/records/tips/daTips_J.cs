namespace Veylorn;

/// <summary>Tips that replace the held ones, or join them.</summary>
public sealed class daTips_J
{
    public sTipsInfo[]? tips;

    public void ToObject(daTips store) => store.tipsList = tips;

    /// <summary>A tip takes the place of a held one with its index, and stands at the end.</summary>
    public void AddToObject(daTips store)
    {
        foreach (var tip in tips ?? [])
            store.tipsList = [.. (store.tipsList ?? []).Where(held => held.index != tip.index), tip];
    }
}
