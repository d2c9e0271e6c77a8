namespace Veylorn;

/// <summary>A level that another expansion of the character must have reached.</summary>
public sealed class TargetExpansionAbirity
{
    public int id;

    /// <summary>Counted from 0.</summary>
    public int lv;

    /// <summary>The level as players count it.</summary>
    public int Lv => lv + 1;
    public int LvIndex => lv;
}
