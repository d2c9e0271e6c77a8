/*
 * Keeps its state in player.home: gauge, offered quests, misses, and isXwr while the special
 * anomaly is on. Offer runs at login and after changes and draws quests once the gauge is full;
 * OnWin then either turns isXwr on or empties gauge and offer, so that the round begins again.
 */
namespace Veylorn.Server;

/// <summary>
/// A full mirror in the headquarters opens three anomalies. Winning one spends its light, unless that brings on the special
/// anomaly, whose chance grows with every miss. The room tells the client of it, and its hooks run after these.
/// </summary>
public sealed class Anomalies : Feature
{
    public const int Normal = 10, Special = 11;
    const int Offered = 3;
    const double BasePercent = 10, PercentOfCharacter = 0.01, MostFromCharacters = 15;

    public static bool Holds(QuestRow quest) => quest.Type is Normal or Special;

    /// <summary>
    /// While the special anomaly is on, the normal ones are shut, even those still offered.
    /// </summary>
    public static bool Admits(Player player, QuestRow quest) => quest.Type == Special ? player.home.isXwr : !player.home.isXwr && player.home.quests.Contains(quest.quest_id);

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay) => Offer(call);
    public override void OnChange(Call call, Player before) => Offer(call);

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns)
    {
        if (call.World.Quests.GetValueOrDefault(battle.quest) is not { } quest || !Holds(quest))
            return;
        var (player, home) = (call.Player, call.Player.home);
        player.anomalyWins[quest.quest_id] = player.anomalyWins.GetValueOrDefault(quest.quest_id) + 1;
        Room.TellDeeds(call);
        // With 500 characters and two misses: (10 + 5) * 3 = 45 percent. The characters' share
        // stops at 15, reached with 1500 of them; the chance is then 25 percent per try, certain
        // at the fourth.
        var chance = (BasePercent + Math.Min(PercentOfCharacter * player.ownedCard.Count, MostFromCharacters)) * (home.xwrFails + 1);
        // Winning the special anomaly draws nothing and ends it, which also sets the misses back
        // to 0.
        home.isXwr = quest.Type == Normal && call.Random.NextDouble() * 100 < chance;
        if (!home.isXwr)
            (home.gauge, home.quests, home.xwrFails) = (0, [], quest.Type == Normal ? home.xwrFails + 1 : 0);
    }

    public override void Prepare(Call call, PreparedAccount account)
    {
        if (account.anomaly_misses is { } misses)
            (call.Player.home.gauge, call.Player.home.xwrFails) = (call.World.Constants.universe_quest_gauge_max, misses);
    }

    static void Offer(Call call)
    {
        var home = call.Player.home;
        // Quests that have left the world don't count as an offer, so they are drawn anew.
        // Shuffled, cut to three, then put in order of id.
        if (home.gauge >= call.World.Constants.universe_quest_gauge_max && !home.quests.Any(call.World.Quests.ContainsKey))
            home.quests = [.. call.World.Quests.Values.Where(quest => quest.Type == Normal).Select(quest => quest.quest_id).OrderBy(_ => call.Random.Next()).Take(Offered).Order()];
    }
}

public sealed partial class Player
{
    public SortedDictionary<int, int> anomalyWins = [];
}
