/*
 * Reads from worldinfo, on first use, the rank that each area demands and the places with a
 * reward; PlaceRewards relies on place_reward being set in the latter.
 */
namespace Veylorn.Server;

public sealed partial class GameWorld
{
    /// <summary>By area, the rank that a player needs to enter it.</summary>
    public Dictionary<int, int> AreaRanks => field ??= Rows<AreaRankRow>("worldinfo", "area").ToDictionary(area => area.areaId, area => area.rank);

    public PlaceRewardRow[] RewardingPlaces => field ??= [.. Rows<PlaceRewardRow>("worldinfo", "place").Where(place => place.place_reward is not null)];
}

public sealed class PlaceRewardRow
{
    public int areaId, placeId;
    public ItemRef? place_reward;
}

public sealed class AreaRankRow
{
    public int areaId, rank;
}
