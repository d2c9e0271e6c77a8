namespace Veylorn.Server;

/// <summary>The rank to which the furniture bought so far has brought the headquarters.</summary>
/// <param name="Points">What has been gathered towards the next one.</param>
public readonly record struct RoomRank(int Level, int Points)
{
    const int Highest = 99, PointsOfStep = 100, FirstCoins = 100, CoinsOfRank = 10, StoneEvery = 5;

    public bool IsHighest => Level == Highest;
    public int Border => IsHighest ? -1 : Level * PointsOfStep;
    public int DailyCoins => FirstCoins + (Level - 1) * CoinsOfRank;

    /// <summary>On top of the points of each heart.</summary>
    public int AffectionBonus => Level - 1;

    public static RoomRank Of(long growth)
    {
        var level = 1;
        for (; level < Highest && growth >= level * PointsOfStep; level++)
            growth -= level * PointsOfStep;
        return new(level, level == Highest ? 0 : (int)growth);
    }

    /// <summary>The rarer presents in turn, and now and then a stone.</summary>
    public static ItemRef RewardOf(GameWorld world, int level) => level % StoneEvery != 0 && Array.FindAll(world.Presents, row => row.grade > 1) is { Length: > 0 } rare
        ? new() { type = ItemKind.Item, id = rare[level % rare.Length].item_id, val = 2 }
        : new() { type = ItemKind.Stone };
}
