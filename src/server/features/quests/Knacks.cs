using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>The abilities that act not in a battle but on what it pays. Those of all members and their supporters add up.</summary>
public static class Knacks
{
    public const int Gold = 100, Treasure = 101, Experience = 102, WalkPoint = 103, Affection = 109;

    public static int Raise(Call call, Battle battle, int kind, int amount) => amount + (int)(amount * Sum(call, battle, kind));

    public static decimal Sum(Call call, Battle battle, int kind) => battle.party.SelectMany(idx => AbilitiesOf(call, idx))
        .Select(call.World.Abilities.GetValueOrDefault).Sum(row => row?.ability == kind ? row.param0 : 0);

    /// <summary>An ability that works only in one event names the round that runs.</summary>
    public static void BindToRound(Func<string, JsonNode> table, int abilityId, int round) =>
        table("skilllist")["skilllist"]!.AsArray().Single(row => (int)row!["skillid"]! == abilityId)!["param0"] = round;

    /// <summary>The first of a card's skills is the kind of its own blow. A supporter lends only to a member of its job.</summary>
    static IEnumerable<int> AbilitiesOf(Call call, long idx)
    {
        var (world, form) = (call.World, call.Player.forms[call.Player.nowFormIdx]);
        if (call.Player.Card(idx) is not { skillid: [_, .. var own] } card)
            return [];
        var behind = form.main.Concat(form.sub).Zip(form.supMain.Concat(form.supSub)).FirstOrDefault(slot => slot.First == idx).Second;
        return call.Player.Card(behind) is { } supporter && world.Characters[supporter.id] is var row && row.jobtype == world.Characters[card.id].jobtype
            && world.Bonds.TryGetValue(row.sup1, out var bond) ? [.. own, bond.abi0] : own;
    }
}

public sealed class AbilityRow
{
    public int skillid, ability;
    public decimal param0, param1;
    public string text = "";
}

public sealed class BondRow
{
    public int ability_id, abi0;
}

public sealed partial class GameWorld
{
    public IReadOnlyDictionary<int, AbilityRow> Abilities => field ??= Rows<AbilityRow>("skilllist", "skilllist").ToDictionary(row => row.skillid);
    public IReadOnlyDictionary<int, BondRow> Bonds => field ??= Rows<BondRow>("supporterskill", "supporterskill").ToDictionary(row => row.ability_id);
}
