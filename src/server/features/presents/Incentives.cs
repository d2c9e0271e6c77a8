namespace Veylorn.Server;

/// <summary>Thanks for what a player does outside the game. Nobody can check that, so each is paid once on the player's word.</summary>
public sealed class Incentives : Feature
{
    public override void Map(Routes routes) => routes.Changes("/user/incentive", Claim);

    /// <summary>The client's request for a review promises a gift, so it is made only in a world that has one.</summary>
    public override void TellGame(Call call, Dictionary<string, object?> game) =>
        ((Dictionary<string, object?>)game["global"]!)["review"] = Array.Exists(call.World.Incentives, static row => row.type == "review");

    static void Claim(Call call)
    {
        var gift = Array.Find(call.World.Incentives, row => row.type == call.Text("type")) ?? throw new Refusal(Result.IncentiveFinished);
        call.Require(call.Player.incentives.Add(gift.type), Result.IncentiveFinished);
        foreach (var item in gift.items)
            Rewards.Send(call.Player, item, gift.text);
    }
}

public sealed class IncentiveRow
{
    public string type = "", text = "";
    public ItemRef[] items = [];
}

public sealed partial class GameWorld
{
    public IncentiveRow[] Incentives => field ??= PlayOr<IncentiveRow[]>("incentives", []);
}

public sealed partial class Player
{
    /// <summary>The kinds that have been paid.</summary>
    public SortedSet<string> incentives = [];
}
