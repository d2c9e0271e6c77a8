/*
 * Checks how formations from the server reach the player and how parties and helpers are read back
 * from them. A deck node is parsed by SetDeckData() and written into Player.forms by update();
 * GetParty() then keeps what the player owns. Cards are named by idx, and -1 stands for an empty
 * slot.
 */
namespace Veylorn.Tests;

public class PartyTests : RecordTest
{
    static PlayerInfo Player => DataManager.user.player!;

    /// <summary>
    /// These four idx are the owned cards; the tests use 99 for one that the player does not have.
    /// </summary>
    public PartyTests() => DataManager.user.player = new PlayerInfo
    {
        card = [.. new long[] { 11, 12, 13, 34 }.Select(idx => new CardInfo { idx = idx })],
    };

    static void Receive(string node, bool isReplace)
    {
        var deck = Player.deck = new PartyDeck();
        deck.SetDeckData(Table(node));
        deck.update(isReplace);
    }

    /// <summary>
    /// Formations 3 and 5 start with 99 to show what is overwritten. With isReplace, formation 5,
    /// which the node does not name, is emptied; without it, 99 stays. An empty main formation
    /// loses its hero 7, and a list of three slots instead of four is not taken.
    /// </summary>
    [Theory]
    [InlineData("""{"mainForm3":[11,12,-1,-1],"subForm3":[13,-1],"heroicSkill3":7}""", true, 11, -1, 7)]
    [InlineData("""{"mainForm3":[11,12,-1,-1],"subForm3":[13,-1],"heroicSkill3":7}""", false, 11, 99, 7)]
    [InlineData("""{"mainForm3":[-1,-1,-1,-1],"heroicSkill3":7}""", false, -1, 99, -1)]
    [InlineData("""{"mainForm3":[11,12,13],"heroicSkill3":7}""", true, -1, -1, -1)]
    public void A_deck_node_writes_the_formations_it_names(string node, bool isReplace, long leader, long otherLeader, int hero)
    {
        Player.forms[3].mainForm[0] = Player.forms[5].mainForm[0] = 99;
        Receive(node, isReplace);
        Assert.Equal((leader, otherLeader, hero), (Player.forms[3].mainForm[0], Player.forms[5].mainForm[0], Player.forms[3].heroForm));
    }

    [Fact]
    public void A_party_has_only_owned_cards_each_with_its_supporter()
    {
        Player.forms[1].SetSlots([11, -1, 99, 12], [13, -1], [1, 2, 3, 4], [5, 6], hero: 0);
        Assert.True(Player.GetParty(1, out var cards, out var supporters));
        // Card 99 is not owned and drops out with the empty slot. 12 moves up but keeps supporter
        // 4 from its old place, and 13 keeps 5.
        Assert.Equal([11, 12, 13, -1], cards!);
        Assert.Equal([1, 4, 5, 0], supporters!);
        Assert.Null(Player.GetParty(20));
    }

    [Fact]
    public void The_current_party_stands_in_until_the_first_formation_is_saved()
    {
        Player.UpdatePartyInfo([12, -1, -1, -1], [-1, -1], [-1, -1, -1, -1], [-1, -1], hero: 3);
        // Formation 0 has not been saved, so the current party answers for it; the deck received
        // next takes over.
        Assert.Equal([12L], Player.GetParty(0)!);
        Receive("""{"mainForm0":[11,-1,-1,-1]}""", isReplace: true);
        Assert.Equal([11L], Player.GetParty(0)!);
    }

    /// <summary>
    /// An idx of 0 means empty. A supporter without a base is dropped, and lists of unequal length
    /// leave the pair empty and log an error.
    /// </summary>
    [Theory]
    [InlineData("""{"self_helper_main_idxs":[0],"self_helper_sup_idxs":[34]}""", -1, -1, false)]
    [InlineData("""{"self_helper_main_idxs":[12],"self_helper_sup_idxs":[0]}""", 12, -1, false)]
    [InlineData("""{"self_helper_main_idxs":[12],"self_helper_sup_idxs":[34]}""", 12, 34, false)]
    [InlineData("""{"self_helper_main_idxs":[],"self_helper_sup_idxs":[34]}""", -1, -1, true)]
    public void The_own_helper_has_a_supporter_only_with_a_base(string node, long main, long supporter, bool isLogged)
    {
        var data = new OwnHelperData();
        Json.ToObject(data, Table(node));
        data.UpdateList();
        var pair = Assert.Single(DataManager.clientData.ownHelperList);
        Assert.Equal((main, supporter, isLogged), (pair.BaseIdx, pair.KizunaIdx, Errors.Count > 0));
    }

    [Fact]
    public void A_helper_whose_card_is_gone_is_not_shown()
    {
        Assert.Null(new HelperDuo(99, 34).CreateFriendInfo());
        Assert.Equal(34, new HelperDuo(12, 34).CreateFriendInfo()!.card!.supporterIdx);
    }
}
