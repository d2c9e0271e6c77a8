/*
 * Checks two rules straight against the game world, without a server: the rank from which an
 * area's quest is playable, and what a box of chance may hand out. The world is loaded once and
 * shared by the test cases.
 */
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What a quest's row and its area ask of the server.</summary>
public sealed class QuestRuleTests
{
    const int Now = 1800000000, PrisonQuest = 512331, DriftingBox = 3801;

    static readonly GameWorld World = new(WorldTests.Folder);

    [Theory]
    [InlineData(14, false)]
    [InlineData(15, true)]
    public void An_area_admits_from_its_rank_on(int rank, bool isAdmitted)
    {
        var player = new Player { user = { lv = rank } };
        Quests.Offer(World, player, PrisonQuest);
        Assert.Equal(isAdmitted, Quests.IsPlayable(World, player, World.Quests[PrisonQuest], Now));
    }

    [Fact]
    public void A_box_of_chance_gives_each_of_the_things_that_it_shows_and_nothing_else()
    {
        // The fixed seed gives the same thousand draws on each run, so a failure can be repeated.
        var call = new Call(World, 1, new(), Now, static _ => default, new Random(1));
        var drawn = Enumerable.Range(0, 1000).Select(_ => DropBoxes.Open(call, new() { type = ItemKind.Box, id = DriftingBox }));
        var shown = World.DropBoxes.Single(box => box._id == DriftingBox).item_list;
        // Sets are compared, so order and repeats do not count, and a prize that is never drawn
        // fails as surely as a foreign one.
        Assert.Equal(shown.Select(prize => (prize.type, prize.id, (long)prize.val)).ToHashSet(), drawn.Select(item => (item.type, item.id, item.val)).ToHashSet());
    }
}
