namespace Veylorn;

/// <summary>What the roulette after a casino quest has drawn.</summary>
public sealed class CasinoResult
{
    public const int PocketNum = 8;

    public int quest_id;
    /// <summary>The roulette's <see cref="RouletteType"/>.</summary>
    public int table;
    public int index;
    public int[] reward_up_result = new int[PocketNum];
    public int[] pay_out = new int[PocketNum];
    /// <summary>How large each pocket is.</summary>
    public int[] pocket = new int[PocketNum];
    public int[] limited = new int[PocketNum];
    public bool hit;
    public int casino_reward_up_rate;
}
