namespace Veylorn;

/// <summary>The roulettes of a casino quest. The quicker the battle, the better the roulette.</summary>
public sealed class CasinoRewardData
{
    public RewardData[]? gold;
    public int gold_time;
    public RewardData[]? silver;
    public int silver_time;
    public RewardData[]? copper;

    public string GoldRange => $"0～{gold_time / 100}秒";
    public string SilverRange => $"{gold_time / 100}～{silver_time / 100}秒";

    public RewardData[]? Of(RouletteType type) => type switch
    {
        RouletteType.ROULETTE_TYPE_GOLD => gold,
        RouletteType.ROULETTE_TYPE_SILVER => silver,
        RouletteType.ROULETTE_TYPE_BRONZE => copper,
        _ => null,
    };
}

/// <summary>One cell of a roulette.</summary>
public sealed class RewardData
{
    public TreasureKind type;
    public int id;
    public int val;
    /// <summary>Above 0 for a prize that runs out.</summary>
    public int limited;
    public int mass;
    public bool hit;
    public int pay_out;
}

/// <summary>How often each roulette cell has paid out to the player.</summary>
public sealed class CasinoPayOut
{
    public int[]? gold;
    public int[]? silver;
    public int[]? copper;

    public CasinoPayOut DeepCopy() => new()
    {
        gold = (int[]?)gold?.Clone(),
        silver = (int[]?)silver?.Clone(),
        copper = (int[]?)copper?.Clone(),
    };
}
