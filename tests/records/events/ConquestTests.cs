/*
 * Checks the conquest event: which event is current, how bravery points recover, how steps map to
 * blocks and rewards, and which parties are tied up at bases. The constructor sets the clock to
 * 10,000 and loads three events and one table of blocks that the tests share. Each test then sets
 * the player's state in Conquest.data or conquestEventList and reads what Conquest derives from
 * it.
 */
namespace Veylorn.Tests;

public class ConquestTests : MasterTables
{
    const int Now = 10_000;

    static daConquest Conquest => DataManager.conquest;

    public ConquestTests()
    {
        At(Now);
        // Events 1 and 2 both end at 10,100, after event 3 at 10,050. The tie goes to the first
        // row unless the player's own data names the other.
        DataManager.gameinfo.subjugation =
        [
            new() { subjugation_id = 1, event_start = 1, event_end = Now + 100, cmdMax = 5, recovery_time = 600 },
            new() { subjugation_id = 2, event_start = 1, event_end = Now + 100, cmdMax = 9 },
            new() { subjugation_id = 3, event_start = 1, event_end = Now + 50 },
        ];
        Conquest.FromJSONDictionary(Table("""
            {"subjugation_expedition_info":[
              {"subjugation_id":1,"blocks":[{"start_expedition_cnt":1,"end_expedition_cnt":4},{"start_expedition_cnt":5,"end_expedition_cnt":9}],
               "first_clear_reward":[{"num":3},{"num":5},{"num":10}]}]}
            """));
    }

    [Fact]
    public void The_event_that_ends_last_is_current()
    {
        Assert.Equal(1, Conquest.getCoquestEventData()!.subjugation_id);
        Conquest.data = new() { subjugation_id = 2 };
        Assert.Equal(2, Conquest.getCurrentCoquestEventData()!.subjugation_id);
        // Event 3 is still running, but it ends before the others, so naming it in the player's
        // data yields no current event.
        Conquest.data.subjugation_id = 3;
        Assert.Null(Conquest.getCurrentCoquestEventData());
    }

    /// <summary>
    /// Each started span of 600 seconds costs one of event 1's 5 points: 600 seconds left means one
    /// is missing, 601 means two.
    /// </summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(1, 4)]
    [InlineData(600, 4)]
    [InlineData(601, 3)]
    public void Bravery_points_return_one_by_one(int secondsLeft, int points)
    {
        Conquest.data = new() { cmdRefillTime = Now + secondsLeft };
        Assert.Equal(points, Conquest.braveNow);
        // Without an event list the result is 6 for each row, whatever time is left.
        DataManager.gameinfo.subjugation = null;
        Assert.Equal(6, Conquest.braveNow);
    }

    [Fact]
    public void Steps_belong_to_blocks_and_have_rewards()
    {
        Conquest.data = new() { expedition_cnt = 5, reached_expedition_cnt = 4 };
        // Step 5 opens the block from 5 to 9, which has index 1, and the reward found is the one
        // at the same position in its list.
        Assert.Equal((1, 9, 5), (Conquest.getCurrentBlockNum(), Conquest.getLastExpenditionNum(), Conquest.getCurrentFirstClearReward()!.num));
        // Step 10 lies past the end of the last block.
        Assert.Null(Conquest.getCurrentBlock(10));
    }

    [Theory]
    [InlineData(4, true)]
    [InlineData(5, false)]
    public void A_base_added_within_a_step_is_a_rare_enemy(int newStep, bool isRare)
    {
        Conquest.data = new() { expedition_cnt = 4 };
        Conquest.conquestEventList = [new()];
        // Step and number of bases must be noted before both change, because isRareEffect compares
        // the new state with them. The list grows from one to two in both rows, so only the
        // unchanged step 4 makes it rare.
        Conquest.setPreExpeditionCnt();
        Conquest.setPreEnemyNum();
        Conquest.data.expedition_cnt = newStep;
        Conquest.conquestEventList = [new(), new()];
        Assert.Equal(isRare, Conquest.isRareEffect());
    }

    [Fact]
    public void No_character_is_at_two_bases()
    {
        Characters("""{"cid":1},{"cid":2},{"cid":3}""", """{"cid":2,"src_cid":1}""");
        // The cards get idx 10, 20 and 30. Characters 1 and 2 are linked through src_cid, so cards
        // 10 and 20 count as the same character.
        DataManager.user.player = new() { card = [.. new[] { 1, 2, 3 }.Select(cid => new CardInfo(cid, CardType.Chara) { idx = cid * 10 })] };
        var deck = new ConquestPartyDeck();
        deck.SetDeckData(Table("""
            {"nowFormIdx":1,"mainForm1":[10,-1,-1,-1],"supportersMain1":[30],"mainForm2":[20,-1,99,-1],"mainForm3":[30,-1,-1,-1],"mainForm4":[1,2]}
            """));
        deck.update(isReplace: true);
        Conquest.conquestEventList = [new() { base_id = 1, deck_id = 1 }];

        Assert.Equal((1, 1), (Conquest.nowFormIdx, DataManager.user.player.curPartyType));
        // The empty slot -1 and idx 99, which the player has no card for, are left out.
        Assert.Equal([20L], Conquest.GetParty(2)!);
        // Party 1 is at a base. Party 2 shares its character through card 20, party 3 uses its
        // supporter 30, and party 4 names no card the player has.
        Assert.Equal([true, true, false], new[] { 2, 3, 4 }.Select(Conquest.isExpenditionPartyMember));
        Assert.Null(Conquest.GetPartyForm(20));
    }
}
