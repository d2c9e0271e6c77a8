namespace Veylorn.Server;

/// <summary>What the client asks for to refresh what it holds.</summary>
public sealed partial class Records : Feature
{
    public override void Map(Routes routes)
    {
        routes.Reads("/user/all_data", AllData);
        routes.Reads("/user/data", Progress);
        routes.Reads("/tmp", Refresh);
        routes.Reads("/quest/skip", Nothing);
    }

    public static void AllData(Call call)
    {
        StateNodes.AddAll(call.Answer, call.World, call.Player);
        TellNavigation(call);
        call.Answer["finished_quest"] = Finished(call);
        foreach (var feature in All)
        {
            feature.TellProgress(call);
            feature.TellAll(call);
        }
    }

    /// <summary>What runs today, as the features tell it.</summary>
    public static void TellGame(Call call, Proc proc)
    {
        var game = new Dictionary<string, object?> { ["global"] = new Dictionary<string, object?> { ["tmp_interval"] = 300 } };
        foreach (var feature in All)
            feature.TellGame(call, game);
        call.Answer.Add(NodeType.Game, proc, game);
    }

    /// <summary>The client takes what this node leaves out for ended, so every feature adds to it each time.</summary>
    public static void TellNavigation(Call call)
    {
        var navigation = new Dictionary<string, object?> { ["view"] = false };
        foreach (var feature in All)
            feature.TellNavigation(call, navigation);
        call.Answer.Add(NodeType.Navigation, Proc.Replace, navigation);
    }

    static void Refresh(Call call)
    {
        Counters(call);
        foreach (var feature in All)
            feature.TellRefresh(call);
    }

    /// <summary>What a login may have changed. Asked for when the day turns in a running game.</summary>
    public static void Progress(Call call)
    {
        StateNodes.AddProfile(call.Answer, call.Player);
        StateNodes.AddItems(call.Answer, call.Player);
        StateNodes.AddProgress(call.Answer, call.World, call.Player);
        TellNavigation(call);
        foreach (var feature in All)
            feature.TellProgress(call);
        Counters(call);
    }

    public static void Counters(Call call) =>
        call.Answer.Add(NodeType.Counters, Proc.Replace, StateNodes.Counters(call.Player));

    public static void Nothing(Call call) { }

    public static IEnumerable<object> Finished(Call call) =>
        call.Player.finished.Where(call.World.Quests.ContainsKey).Select(quest_id => new { quest_id, type = call.World.Quests[quest_id].Type });
}
