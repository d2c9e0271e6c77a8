namespace Veylorn;

/// <summary>A material that is fed to a character for experience.</summary>
public sealed class charaReinParam
{
    public int id;
    public string name = "";
    public string profile = "";
    public int rarity;
    public int exp;
    /// <summary>Characters of another job get eight tenths of the experience.</summary>
    public JOB_TYPE jobtype;
    /// <summary>Sale prices; negative means the configuration's price for the rarity.</summary>
    public int ring = -1;
    [JsonKey("sp_ring")] public int spring = -1;

    public int GetRarityIndex() => CardInfo.GetRarityIndex(rarity);
}
