namespace Veylorn;

/// <summary>The pockets of the roulette that points fill, and what it last drew.</summary>
public sealed class CasinoBasicData
{
    public RewardData[]? casino_roulette;
    public MiniRouletteReward? lot_data;

    public int[] GetRoulettePayOut() => Pockets(reward => reward.pay_out);
    public int[] GetTableRate() => Pockets(reward => reward.mass);
    public int[] GetLimitedNum() => Pockets(reward => reward.limited);
    public int[] GetValueUpList() => new int[CasinoResult.PocketNum];

    int[] Pockets(Func<RewardData, int> valueOf)
    {
        var pockets = new int[CasinoResult.PocketNum];
        for (var i = 0; i < Math.Min(pockets.Length, casino_roulette?.Length ?? 0); i++)
            pockets[i] = valueOf(casino_roulette![i]);
        return pockets;
    }
}

public sealed class MiniRouletteReward
{
    public TreasureKind type;
    public int id;
    public int val;
    /// <summary>The pocket that was hit.</summary>
    public int idx;
}
