namespace Veylorn;

/// <summary>A reward from the box of the raging bosses.</summary>
public sealed class RewardTresureData
{
    public long val;
    public TreasureKind type;
    public int id;
    public TreasureType treasure;

    /// <summary>None for no rewards.</summary>
    public static ItemDetail[]? RewardTresureDataArray2ItemDetailArray(RewardTresureData?[]? list) => list is not { Length: > 0 } ? null :
        [.. list.OfType<RewardTresureData>().Select(reward => new ItemDetail { treasure = reward.treasure, type = reward.type, id = reward.id, val = reward.val })];
}
