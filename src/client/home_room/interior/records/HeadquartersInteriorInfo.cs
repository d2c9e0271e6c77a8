namespace Veylorn;

/// <summary>A piece of furniture.</summary>
public sealed partial class HeadquartersInteriorInfo
{
    /// <summary>Bit numbers of <see cref="flag"/>.</summary>
    public enum InteriorFlag { Rotation45, InteriorOnInterior }

    public string name = "", text = "";
    /// <summary>What the player owns goes by this.</summary>
    public int id;
    public int group_id, variation_id;
    /// <summary>Cells of the floor grid.</summary>
    public int width, height;
    /// <summary>The most that a player may own.</summary>
    public int limit;
    public int growth_pt;
    public int rarity;
    public int flag;

    float _elevation;

    /// <summary>How high the piece stands, to two decimals.</summary>
    public float elevation
    {
        get => _elevation;
        set => _elevation = (float)Math.Round(value, 2, MidpointRounding.AwayFromZero);
    }

    public bool IsInteriorFlag(InteriorFlag bit) => (flag >> (int)bit & 1) != 0;
}

public sealed class HeadquartersInteriorGroup
{
    public int id;
    public string name = "";
    public InteriorDefine.SetType type;
}
