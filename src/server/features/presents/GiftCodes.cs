/*
 * Redeem looks up the pair of campaign and code, marks the campaign as used by the player, and
 * sends the gift's items to the present box, where they wait for Presents.Receive.
 */
namespace Veylorn.Server;

/// <summary>Codes from outside the game. Each player can hand in one code of a campaign.</summary>
public sealed class GiftCodes : Feature
{
    public override void Map(Routes routes) => routes.Changes("/present/serial", Redeem);

    static void Redeem(Call call)
    {
        var (campaign, code) = (call.Text("campaign"), call.Text("code"));
        var gift = Array.Find(call.World.GiftCodes, row => row.campaign == campaign && row.code == code) ?? throw new Refusal(Result.NotUsable);
        // Add returns false for a campaign already in the set. A wrong code has been refused
        // above, so it uses nothing up.
        call.Require(call.Player.giftCampaigns.Add(gift.campaign), Result.IncentiveFinished);
        foreach (var item in gift.items)
            Rewards.Send(call.Player, item, gift.text);
    }
}

public sealed class GiftCodeRow
{
    public string campaign = "", code = "", text = "";
    public ItemRef[] items = [];
}

public sealed partial class GameWorld
{
    public GiftCodeRow[] GiftCodes => field ??= ReadPlay<GiftCodeRow[]>("gift_codes");
}

public sealed partial class Player
{
    public SortedSet<string> giftCampaigns = [];
}
