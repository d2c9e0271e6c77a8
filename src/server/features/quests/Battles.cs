using System.Globalization;

namespace Veylorn.Server;

/// <summary>What the battles of all modes have in common: the party that sets out, how it comes back, and its pay.</summary>
public static class Battles
{
    const int Lost = 0, Won = 1, TimeUp = 2;
    const int QuickSeconds = 10;

    /// <summary>What none, one, two or all three of a battle's goals add to its gold, as the result's board says.</summary>
    static readonly int[] BonusPercents = [0, 30, 60, 100];

    /// <summary>Sends the chosen party and its helper into a battle.</summary>
    public static Battle Begin(Call call)
    {
        var (player, partyNumber, helper) = (call.Player, call.Int("pt"), call.Int("fid", -1));
        var form = player.forms.ElementAtOrDefault(partyNumber) ?? new();
        call.Require(form.main[0] != -1, Result.OverFormMax);
        Parties.RequireAffordable(call, form);
        foreach (var member in form.Members)
            Searches.RequireAtHome(call, member);
        People.RequireHelper(call, helper);
        player.nowFormIdx = partyNumber;
        return player.battle = new() { helper = helper, party = [.. form.Members] };
    }

    /// <summary>The characters in the fight, with the helper's.</summary>
    public static IEnumerable<int> Fighters(Call call, Battle battle) =>
        battle.party.Select(call.Player.Card).OfType<OwnedCard>().Select(card => card.id).Append(People.LeaderOf(call, battle.helper));

    /// <summary>
    /// What the entry of a quest draws from. Whoever leaves its battle open has the AP back at the next login, and then draws the
    /// same again: otherwise the best boxes would only take patience.
    /// </summary>
    public static Random LotOf(Call call, int quest)
    {
        if (!call.Player.lots.TryGetValue(quest, out var lot))
            call.Player.lots[quest] = lot = call.Random.Next();
        return new(lot);
    }

    /// <summary>The battle is over. Unless it is paid, it has earned nothing.</summary>
    /// <returns>Whether it was won.</returns>
    public static bool End(Call call)
    {
        var result = call.Int("res");
        call.Require(result is Lost or Won or TimeUp, Result.WrongFormat);
        call.Player.lots.Remove(call.Player.battle?.quest ?? 0);
        call.Player.battle = null;
        call.Answer["earns"] = new { exp = 0, chara_exp = 0, gold = 0 };
        return result == Won;
    }

    /// <summary>At a login no client has a battle any more: one that is still open was cut short by a closed window or a crash.</summary>
    public static void Quit(Call call)
    {
        // The tutorial's cost nothing, and it knows by them which to fight again.
        if (call.Player.IsInTutorial || call.Player.battle is not { } battle)
            return;
        call.Player.battle = null;
        foreach (var feature in Feature.All)
            feature.OnQuit(call, battle);
    }

    /// <summary>Pays a won battle by the AP that its entry usually costs.</summary>
    public static void PayOut(Call call, Battle battle, List<ItemRef> treasure)
    {
        var (player, world, levels) = (call.Player, call.World, call.World.Levels);
        var effort = Math.Max(Math.Max(battle.worth, battle.stamina), 1);
        // What a battle brings by its own row is meant as it stands: doubled, the drill would skip the ranks that it is there for.
        var exp = StoryBuffs.RaiseExp(call, world.Battle(battle.quest, battle.chapter)?.exp ?? ExpBonuses.RaiseExp(call, effort * levels.exp_per_ap));
        var (charaExp, gold) = (ExpBonuses.RaiseExp(call, Boosts.RaiseExp(call, battle, effort * levels.chara_exp_per_ap)), effort * levels.gold_per_ap);
        (exp, charaExp, gold) = QuestEvents.Raise(world, battle, exp, charaExp, gold);
        (exp, gold) = (Knacks.Raise(call, battle, Knacks.Experience, exp), Knacks.Raise(call, battle, Knacks.Gold, gold));
        // Each brings more gold: a quick fight, nobody fallen, and a skill as the last blow.
        bool t = decimal.TryParse(call.Text("time"), CultureInfo.InvariantCulture, out var seconds) && seconds is > 0 and < QuickSeconds;
        bool d = call.Int("d") == 1, s = call.Int("s") == 1;
        // Raids and vortexes don't report how they were won: of their goals there is nothing to tell.
        var bonus = call.Text("d") is null ? null : new { t, d, s };
        var bonusGold = gold * BonusPercents[new[] { t, d, s }.Count(won => won)] / 100;

        foreach (var item in treasure.Append(new() { type = ItemKind.Gold, val = (gold + bonusGold) * battle.boost }))
            Rewards.Give(world, player, item);
        foreach (var idx in battle.party)
            if (player.Card(idx) is { } card)
                Growth.AddExp(world, card, card.add_exp = charaExp);
        var earns = new Dictionary<string, object?>
        {
            ["exp"] = exp, ["chara_exp"] = charaExp, ["gold"] = gold, ["bonus_gold"] = bonusGold, ["bonus"] = bonus, ["treasure"] = treasure,
        };
        call.Answer["earns"] = earns;
        Growth.AddExp(world, player, exp, call.Now);
        // Never all that the battle cost, or it could be fought for ever.
        if (Math.Min((int)Knacks.Sum(call, battle, Knacks.WalkPoint), battle.stamina - 1) is > 0 and var back)
        {
            ActionPoints.Gain(call, back);
            call.Answer["recovery_val"] = back;
        }
        foreach (var feature in Feature.All)
            feature.OnWin(call, battle, earns);
    }
}

public sealed partial class Player
{
    /// <summary>What decides the draws of each quest's next battle, once it was entered, until one ends.</summary>
    public SortedDictionary<int, int> lots = [];
}
