namespace Veylorn;

/// <summary>The daily items that wait in the headquarters.</summary>
public sealed class HeadquaterBonusData
{
    public int cnt;
}
