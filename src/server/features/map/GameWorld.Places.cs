namespace Veylorn.Server;

public sealed class PlaceRewardRow
{
    public int areaId, placeId;
    public ItemRef? place_reward;
}

public sealed partial class GameWorld
{
    public PlaceRewardRow[] RewardingPlaces => field ??= [.. Rows<PlaceRewardRow>("worldinfo", "place").Where(place => place.place_reward is not null)];
}
