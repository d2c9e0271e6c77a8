namespace Veylorn.Server;

// At weekends some characters learn more from what they are fed.
public sealed partial class Cards
{
    const int Saturday = 5;

    public override void TellGame(Call call, Dictionary<string, object?> game)
    {
        if (call.World.ExpCampaign is not { cids: [_, ..] } campaign)
            return;
        var week = Calendar.Week(call.Now);
        game["expup"] = new { id = week.Number, start = week.At(Saturday), end = week.End, campaign.exp_rate, campaign.cids };
        ((Dictionary<string, object?>)game["global"]!)["compose_up"] = call.Now >= week.At(Saturday);
    }

    /// <summary>A campaign counts only when the request names it: what the player was shown is what he gets.</summary>
    static long WithCampaign(Call call, OwnedCard card, long exp)
    {
        if (call.Int("expup_id") is not (not 0 and var id))
            return exp;
        var (week, campaign) = (Calendar.Week(call.Now), call.World.ExpCampaign);
        call.Require(id == week.Number && call.Now >= week.At(Saturday) && campaign.cids.Contains(card.id), Result.ExpUpFinished);
        return (long)(campaign.exp_rate * exp);
    }
}

public sealed class ExpCampaignRow
{
    public float exp_rate = 1;
    public int[] cids = [];
}

public sealed partial class GameWorld
{
    public ExpCampaignRow ExpCampaign => field ??= PlayOr<ExpCampaignRow>("exp_campaign", new());
}
