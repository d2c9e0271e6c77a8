/*
 * Raises the six colour levels of a character with inks and hands out rewards for the number of
 * characters who are complete. Levels lie in player.colourLevels under the source character, so
 * all versions share them, and the limits come from the group of that character's job. Reinforce
 * pays for and stores new levels; IsComplete reads them for the answers, for GetReward and for the
 * portrait in CharaGoods.
 */
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>The six colour powers that all versions of a character share, and the rewards for characters who have them all.</summary>
public sealed class Biographies : Feature
{
    public const int Colours = 6;

    public override void Map(Routes routes)
    {
        routes.Changes("/group_expansion/reinforce", Reinforce);
        routes.Changes("/group_expansion/get_reward", GetReward);
    }

    // Told even when empty: the client drops the changes of a list that it never had.
    public override void TellAll(Call call)
    {
        call.Answer.Add(NodeType.GroupExpansion, Proc.Replace, call.Player.colourLevels.Keys.Select(source => Levels(call, source)));
        TellRewards(call);
    }

    /// <summary>A row names a job; the client wants its characters. So nobody who joins the world can be forgotten.</summary>
    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        if (world.ColourGroups.Length == 0)
            return;
        // Rows and groups are paired by position, which works because ColourGroups is read from
        // this same list in the same order.
        foreach (var (row, group) in table("groupexpansion")["group_expansion"]!.AsArray().Zip(world.ColourGroups))
            row!["cid_list"] = new JsonArray([.. world.Characters.Keys.Where(cid => world.ColourGroupOf(cid) == group).Select(cid => (JsonNode)cid)]);
    }

    /// <summary>
    /// Expects the id of a source character. One who was never raised has no entry and is not
    /// complete; a colour without levels in the group has the limit 0 and stands in nobody's way.
    /// </summary>
    public static bool IsComplete(GameWorld world, Player player, int source) =>
        player.colourLevels.TryGetValue(source, out var levels) && world.ColourGroupOf(source) is { } group
        && levels.Index().All(colour => colour.Item >= group.MaxLevel(colour.Index));

    static void Reinforce(Call call)
    {
        var (world, player, source, targets) = (call.World, call.Player, call.Int("cid"), call.All("aa"));
        // Owning any version is enough, but the request has to name the source character.
        call.Require(player.ownedCard.Exists(cid => world.SourceOf(cid) == source), Result.GroupExpansionNoCharacter);
        var group = world.ColourGroupOf(source) ?? throw new Refusal(Result.GroupExpansionNoCharacter);
        var levels = player.colourLevels.GetValueOrDefault(source) ?? new int[Colours];
        // Targets are the levels wanted, not the steps to add. No colour may fall or pass its
        // limit, and the larger sum proves that at least one rises. The length is tested first
        // because the indexes below rely on it.
        call.Require(targets.Length == Colours && targets.Index().All(to => to.Item >= levels[to.Index] && to.Item <= group.MaxLevel(to.Index))
            && targets.Sum() > levels.Sum(), Result.GroupExpansionWrongLevels);

        // Going from level 2 to 5 sums the table's entries 2, 3 and 4. A colour that stays where
        // it is gives an empty range, and prices of zero are left out.
        for (var colour = 0; colour < Colours; colour++)
            foreach (var (item, count) in world.InkPrices.Between(colour, levels[colour], (int)targets[colour]))
                Rewards.PayItem(call, item, count);
        player.colourLevels[source] = [.. targets.Select(level => (int)level)];
        // Sends this one character only, and must follow the assignment, since Levels reads the
        // stored entry.
        call.Answer.Add(NodeType.GroupExpansion, Proc.Override, Levels(call, source));
    }

    static void GetReward(Call call)
    {
        var (world, player, id) = (call.World, call.Player, call.Int("id"));
        var mission = Array.Find(world.BiographyMissions, row => row.id == id) ?? throw new Refusal(Result.GroupRewardNotExist);
        // Counts source characters, so several versions of one person count once.
        call.Require(player.colourLevels.Keys.Count(source => IsComplete(world, player, source)) >= mission.border, Result.GroupRewardUnreached);
        // Add records the reward as taken and fails on a second try, so it stands after the border
        // check and before the sending.
        call.Require(player.biographyRewards.Add(id), Result.GroupRewardReceived);
        Rewards.Send(player, mission.reward, $"完成{mission.border}位角色的列傳記述的報酬");
        TellRewards(call);
    }

    static object Levels(Call call, int source) =>
        new { src_cid = source, lv = call.Player.colourLevels[source], lv_max = IsComplete(call.World, call.Player, source) ? 1 : 0 };

    static void TellRewards(Call call) =>
        call.Answer.Add(NodeType.GroupRewards, Proc.Replace, new { is_bonus_get = call.Player.biographyRewards.Select(id => new { id }) });
}
