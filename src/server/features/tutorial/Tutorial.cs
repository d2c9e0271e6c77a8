namespace Veylorn.Server;

/// <summary>The first run: steps 0 to 20, which the client plays and the server counts.</summary>
public sealed partial class Tutorial : Feature
{
    public const int LastStep = 20, Finished = 257;
    const string Gift = "新手教學達成報酬";
    const int NameStep = 1, OwnQuestStep = 2, SecondBattleStep = 4, FirstRoadStep = 6, DrawStep = 11, PartyStep = 14, ComposeStep = 19;

    /// <summary>Steps that a won battle ends.</summary>
    static readonly int[] BattleSteps = [6, 8, 10, 13, 15, 17, 18];

    /// <summary>Steps that a screen's own action ends, and with that each is done once. A plain call ends the rest.</summary>
    static readonly Dictionary<int, Action<Call>> Acts = new()
    {
        [NameStep] = Profiles.Rename,
        [DrawStep] = Draw,
        [PartyStep] = JoinParty,
        [ComposeStep] = FeedLeader,
    };

    public override void Map(Routes routes)
    {
        routes.Changes("/tutorial", Step);
        routes.Changes("/tutorial/skip", Skip);
        routes.Changes("/tutorial/entry", QuestCalls.EnterTutorial);
    }

    public static void Step(Call call)
    {
        var (player, step) = (call.Player, call.Int("tid", -1));
        call.Require(player.IsInTutorial && step >= 0 && step <= player.user.tutorial, Result.TutorialInvalidStep);
        // Told again, an earlier step only learns where the player stands.
        if (step < player.user.tutorial)
        {
            Records.AllData(call);
            return;
        }
        var act = Acts.GetValueOrDefault(step);
        call.Require(!BattleSteps.Contains(step) && act is null == call.Text("s") is not null, Result.TutorialInvalidStep);
        act?.Invoke(call);
        // Only the entry of the next battle ends these.
        if (step is < OwnQuestStep or >= SecondBattleStep)
            Advance(call);
        if (!player.IsInTutorial)
            BringWhatRuns(call);
    }

    /// <summary>The last login came before this step, while the lessons still kept the events back. Its presents are not due again.</summary>
    static void BringWhatRuns(Call call)
    {
        foreach (var feature in All)
            feature.OnLogin(call, [], isNewDay: false);
        Records.TellGame(call, Proc.Replace);
        Records.Progress(call);
    }

    /// <summary>
    /// Goes straight to the last step, which shows the way to the presents. The story of the steps between counts
    /// as played, and whoever they would have brought waits among the presents.
    /// </summary>
    public static void Skip(Call call)
    {
        var (player, world) = (call.Player, call.World);
        call.Require(player.IsInTutorial, Result.TutorialInvalidStep);
        for (; player.user.tutorial < LastStep; Advance(call))
            if (BattleSteps.Contains(player.user.tutorial))
                Quests.SkipBattle(call);
            else if (player.user.tutorial == DrawStep)
                foreach (var cid in world.Newcomer.tutorial_draw.Except(player.ownedCard))
                    Rewards.Send(player, new() { type = ItemKind.Card, id = cid }, Gift);
        player.battle = null;
        call.Answer["finished_quest"] = Records.Finished(call);
    }

    /// <summary>The chapter of the tutorial's own quest that comes next; null once it is done.</summary>
    public static int? EnterOwnQuest(GameWorld world, Player player)
    {
        if (player.user.tutorial is < OwnQuestStep or > SecondBattleStep)
            return null;
        // Who left the game in the middle of a battle fights it again.
        if (player.battle?.quest != world.Newcomer.tutorial_quest)
            player.user.tutorial = Math.Min(player.user.tutorial + 1, SecondBattleStep);
        return player.user.tutorial - OwnQuestStep - 1;
    }

    /// <summary>At once: whoever closes the game on the result's screen would win the same battle again, and be paid again.</summary>
    public static void WinBattle(Call call)
    {
        var step = call.Player.user.tutorial;
        if (step == SecondBattleStep || BattleSteps.Contains(step))
            Advance(call);
    }

    static void Draw(Call call)
    {
        foreach (var cid in call.World.Newcomer.tutorial_draw)
            Growth.AddCard(call.World, call.Player, cid);
    }

    /// <summary>The request carries no party; the lesson allows only this one.</summary>
    static void JoinParty(Call call)
    {
        var party = call.Player.forms[0];
        if (call.Player.card.Find(card => call.World.Newcomer.tutorial_draw.Contains(card.id) && !party.Members.Contains(card.idx)) is { } drawn)
            party.sub[0] = drawn.idx;
    }

    static void FeedLeader(Call call)
    {
        var (player, world) = (call.Player, call.World);
        call.Answer["success"] = 0;
        if (world.CharaMaterials.Values.FirstOrDefault(row => player.Count(row.id) > 0) is not { } food || player.Card(player.forms[0].main[0]) is not { } leader)
            return;
        Rewards.PayItem(call, food.id, 1);
        Rewards.PayItem(call, ItemId.Gold, Math.Min(player.Count(ItemId.Gold), leader.lv * Cards.GoldPerLevel));
        Growth.AddExp(world, leader, food.exp);
    }

    static void Advance(Call call)
    {
        var user = call.Player.user;
        // The step between them has nothing to show.
        user.tutorial = user.tutorial == SecondBattleStep ? FirstRoadStep : user.tutorial + 1;
        if (user.tutorial == LastStep)
            foreach (var item in call.World.Newcomer.tutorial_reward)
                Rewards.Send(call.Player, item, Gift);
        if (user.tutorial > LastStep)
            (user.tutorial, call.Player.arrivalDay) = (Finished, Calendar.Day(call.Now));
    }
}
