namespace Veylorn.Server;

/// <summary>The casino never closes. Its towns open with a quest of the story, and every bet fills the gauge of the mini roulette.</summary>
public sealed partial class Casino : Feature
{
    /// <summary>The mini roulette's wheel is always drawn with these slots, so its chances are these too.</summary>
    public static readonly int[] MiniSlots = [4, 3, 7, 5, 1, 5, 3, 4];

    public override void Map(Routes routes)
    {
        routes.Changes("/casino/entry_hal", Deal);
        routes.Changes("/casino/start_hal", Judge);
        routes.Changes("/casino/end_hal", Retire);
        routes.Changes("/casino/racetable", OfferRace);
        routes.Changes("/casino/raceentry", TakeBets);
        routes.Changes("/casino/raceresult", TellRace);
        routes.Changes("/casino/roulette", SpinMini);
        routes.Changes("/exchange", Exchange);
        routes.Page("casino/shop", ShopPage);
        routes.Page("casino/casino_roulette_prize", PrizePage);
    }

    // A game that was broken off may hold the player's last coins, without which no new one begins.
    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        OpenTowns(call);
        SettleRun(call);
        SettleRace(call);
    }

    /// <summary>A veteran is one race short of the mini roulette.</summary>
    public override void Prepare(Call call, PreparedAccount account)
    {
        OpenTowns(call);
        if (account.is_veteran)
            AddPoints(call, call.World.Constants.casino_roulette_border - call.World.CasinoRules.race_points);
    }

    public override void TellProgress(Call call) => TellPoints(call);

    public override void OnChange(Call call, Player before)
    {
        OpenTowns(call);
        if (before.roulettePoints != call.Player.roulettePoints)
            TellPoints(call);
    }

    public override IEnumerable<string> Bundles(GameWorld world) => world.CasinoRules.towns.Length > 0 ? ["Tips/casinotips"] : [];

    static void OpenTowns(Call call)
    {
        var rules = call.World.CasinoRules;
        if (!call.Player.finished.Contains(rules.opens_after))
            return;
        foreach (var town in rules.towns)
            Quests.Open(call.Player, town.areaId, town.placeId);
        foreach (var quest in rules.quests)
            Quests.Offer(call.World, call.Player, quest);
    }

    static void TellPoints(Call call) => call.Answer.Add(NodeType.Casino, Proc.Replace, new { roulette_point = call.Player.roulettePoints });

    static void AddPoints(Call call, int points) =>
        call.Player.roulettePoints = Math.Min(call.Player.roulettePoints + points, call.World.Constants.casino_roulette_border);

    static void PayCoins(Call call, long count) => Rewards.GiveItem(call, ItemId.CasinoCoin, count);

    /// <returns>An index, each as likely as its weight.</returns>
    static int Draw(Random random, int[] weights)
    {
        var (lot, index) = (random.Next(weights.Sum()), 0);
        while ((lot -= weights[index]) >= 0)
            index++;
        return index;
    }
}
