namespace Veylorn.Server;

/// <summary>Some places have a reward for whoever reaches them; the map shows it, and it is given here.</summary>
public sealed class PlaceRewards : Feature
{
    public override void OnChange(Call call, Player before)
    {
        foreach (var place in call.World.RewardingPlaces)
            if (IsOpen(call.Player, place) && !IsOpen(before, place))
                Rewards.Give(call.World, call.Player, place.place_reward!);
    }

    static bool IsOpen(Player player, PlaceRewardRow place) => player.places.GetValueOrDefault(place.areaId)?.Contains(place.placeId) == true;
}
