namespace Veylorn.Server;

/// <summary>The first run: steps 0 to 20, which the client plays and the server counts.</summary>
public sealed partial class Tutorial : Feature
{
    public const int LastStep = 20, Finished = 257;
    const string Gift = "新手教學達成報酬";
    const int NameStep = 1, OwnQuestStep = 2, SecondBattleStep = 4, DrawStep = 12, ComposeStep = 19;

    /// <summary>Steps that a won battle ends.</summary>
    static readonly int[] BattleSteps = [6, 8, 10, 13, 15, 17, 18];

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
            return;
        if (call.Text("s") is null && step != NameStep)
        {
            Act(call, step);
            return;
        }
        if (step == NameStep)
            Profiles.Rename(call);
        Advance(call);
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

    public static void WinBattle(Call call)
    {
        if (BattleSteps.Contains(call.Player.user.tutorial))
            Advance(call);
    }

    /// <summary>A screen's own action within a step: the draw, the growth of a character, a saved party.</summary>
    static void Act(Call call, int step)
    {
        var (player, world) = (call.Player, call.World);
        if (step == DrawStep)
        {
            var drawn = player.card.Where(card => world.Newcomer.tutorial_draw.Contains(card.id)).ToArray();
            // Who was interrupted after the draw sees the same cards again.
            if (drawn.Length > 0)
                call.Answer.Add(NodeType.Cards, Proc.Append, drawn);
            else
                foreach (var cid in world.Newcomer.tutorial_draw)
                    Growth.AddCard(world, player, cid);
        }
        else if (step == ComposeStep && player.Card(player.forms[0].main[0]) is { } leader)
            Growth.AddExp(world, leader, world.Levels.chara_exp_per_ap);
    }

    static void Advance(Call call)
    {
        var user = call.Player.user;
        if (++user.tutorial == LastStep)
            foreach (var item in call.World.Newcomer.tutorial_reward)
                Rewards.Send(call.Player, item, Gift);
        if (user.tutorial > LastStep)
            user.tutorial = Finished;
    }
}
