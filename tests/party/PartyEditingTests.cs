/*
 * Checks the editing rules of PartyManager and its helpers on the eight cards and first party that
 * PartyTest sets up. Edits go through PlaceMember, RemoveMember or SetSupporter; CollectChanges
 * then puts them into setForm while Player.forms keeps the old party, so both can be compared.
 * Parties are written as card numbers: 1+5 is card 1 supported by card 5, and the bar parts the
 * main slots from the reserve. The later tests cover who may be chosen, what a supporter gives,
 * automatic forming and the remembered party index.
 */
using static Veylorn.CardSelectState;
using static Veylorn.PartyManager;

namespace Veylorn.Tests;

public sealed class PartyEditingTests : PartyTest
{
    readonly PartyManager _model;

    /// <summary>
    /// Assigned in the constructor body, which runs after PartyTest has filled the tables and the
    /// player. A field initializer would run before the base constructor and build the manager too
    /// early.
    /// </summary>
    public PartyEditingTests() => _model = new();

    /// <summary>
    /// The start costs 12 + 4 + 9 + 20 + 4 = 49, where card 5 counts only its supporter cost of 4.
    /// Card 7 in a free slot adds 6 for 55. Removing card 1 takes off 12 and 4 for 33, while moving
    /// it to the reserve with its supporter leaves 49.
    /// </summary>
    [Theory]
    [InlineData("main", "7", "1+5 2 3 7 | 4", 55)]
    [InlineData("sub", "2", "1+5 3 | 4 2", 49)]
    [InlineData("main", "4", "1+5 2 3 4 |", 49)]
    [InlineData("1", "3", "3 2 1+5 | 4", 49)]
    [InlineData("4", "1", "4 2 3 | 1+5", 49)]
    [InlineData("1", "7", "7 2 3 | 4", 39)]
    [InlineData("2", null, "1+5 3 | 4", 40)]
    [InlineData("1", null, "2 3 | 4", 33)]
    public void A_supporter_moves_with_his_member_and_leaves_with_him(string slot, string? card, string party, int cost)
    {
        Assert.True(card is null ? _model.RemoveMember(0, long.Parse(slot)) : _model.PlaceMember(0, Slot(_model, slot), Slot(_model, card)));
        // Whoever still had one would bring him along when he comes back.
        Assert.DoesNotContain(_model.GetMemberList(0), static other => !other.IsMember && other._supporterCardIdx > 0);

        Assert.True(_model.CollectChanges());
        Assert.Equal((party, cost, 8), (Slots(_model.setForm[0]), _model.GetTotalPartyCost(0), _model.GetTotalCardNum()));
        Assert.Equal("1+5 2 3 | 4", Slots(Player.forms[0]));
    }

    [Fact]
    public void A_change_of_supporters_alone_is_sent_again_after_a_failed_save()
    {
        Assert.False(_model.CollectChanges());
        Slot(_model, "2").SetSupporter(7);

        Assert.True(_model.CollectChanges());
        // Nothing has stored the new form in Player.forms since the first call, so the same
        // difference must be reported again.
        Assert.True(_model.CollectChanges());
        Assert.Equal("1+5 2+7 3 | 4", Slots(_model.setForm[0]));
    }

    [Fact]
    public void A_copied_party_goes_its_own_way()
    {
        _model.CopyPartyToTarget(0, 19);
        Assert.True(_model.IsSameParty(0, 19));

        // If the two parties shared their slots after the copy, party 19 would lose 1+5 here as
        // well.
        _model.RemoveMember(0, 1);
        _model.CollectChanges();
        Assert.Equal(("2 3 | 4", "1+5 2 3 | 4"), (Slots(_model.setForm[0]), Slots(_model.setForm[19])));
    }

    /// <summary>
    /// What leaves the slot is taken off before the cost is judged. Card 6 costs 21: in a free slot
    /// 49 + 21 = 70 breaks the limit of 60, for card 2 it is 49 - 9 + 21 = 61, but for card 1 and
    /// its supporter only 54. Card 8 is the same character as card 2, so it may replace card 2 but
    /// not card 3.
    /// </summary>
    [Theory]
    [InlineData("1", "1", SelectState.Selecting, false)]
    [InlineData("2", "2", SelectState.Selecting, true)]
    [InlineData("2", "8", SelectState.None, false)]
    [InlineData("3", "8", SelectState.SameCharacter, false)]
    [InlineData("main", "5", SelectState.SameCharacter, false)]
    [InlineData("main", "2", SelectState.SameCharacter, false)]
    [InlineData("main", "4", SelectState.None, false)]
    [InlineData("sub", "1", SelectState.Selecting, false)]
    [InlineData("main", "7", SelectState.None, false)]
    [InlineData("main", "6", SelectState.CostOver, false)]
    [InlineData("2", "6", SelectState.CostOver, false)]
    [InlineData("1", "6", SelectState.None, false)]
    public void Who_may_take_a_slot(string slot, string card, SelectState state, bool leavesOnTap)
    {
        var choice = new CardSelectRules(_model, 0, _model.GetTotalPartyCost(0), _model.GetPartyMaxCost()).ForParty(Slot(_model, card), Slot(_model, slot));
        Assert.Equal((state, leavesOnTap), (choice.State, choice.OnButton));
    }

    /// <summary>
    /// Card 7 would add its supporter cost of 2 for 51, card 6 its 16 for 65, which is over 60.
    /// Card 8 is refused because it is the same character as the member, card 5 because it already
    /// supports card 1.
    /// </summary>
    [Theory]
    [InlineData("2", 7, SelectState.None)]
    [InlineData("2", 8, SelectState.InvalidCard)]
    [InlineData("2", 1, SelectState.SameCharacter)]
    [InlineData("2", 5, SelectState.IsSupporter)]
    [InlineData("1", 5, SelectState.Selecting)]
    [InlineData("2", 6, SelectState.CostOver)]
    public void Who_may_support_a_member(string member, long card, SelectState state) =>
        Assert.Equal(state, new SupporterRules(_model, 0, Slot(_model, member)).GetSelectState(Player.GetCardInfoByIndex(card)!).State);

    /// <summary>
    /// Level 60 lies midway between 40 and 80, and 8 and 4 lie midway between the ability's 4 and
    /// 12 and its 2 and 6. A shared home multiplies them by 1.5 to 12 and 6; character 12 gets this
    /// through its battle_home.
    /// </summary>
    [Theory]
    [InlineData(39, 13, false, 0, 0)]
    [InlineData(40, 13, false, 4, 2)]
    [InlineData(60, 13, false, 8, 4)]
    [InlineData(80, 13, true, 22, 16)]
    [InlineData(60, 11, false, 12, 6)]
    [InlineData(60, 12, false, 12, 6)]
    public void A_supporter_gives_more_with_his_level_a_shared_home_and_a_taught_skill(int level, int member, bool teaches, int atk, int hp) =>
        Assert.Equal((atk, hp), GetSupportRates(DataManager.chara.get(member), new(15, CardType.Chara) { lv = level }, teaches));

    /// <summary>
    /// The first party costs 21 + 12 + 11 + 4 + 9 = 57, the second exactly its limit of 30. The job
    /// filter binds members only: supporters 2 and 6 have other jobs. No card costs 3 or less, so
    /// forming fails and the old party stays.
    /// </summary>
    [Theory]
    [InlineData(60, null, false, "6 1 5 4 | 2")]
    [InlineData(30, null, false, "6 2 |")]
    [InlineData(60, PanelAutoParty.FilterType.Job1, true, "1+2 5+6 7 |")]
    [InlineData(3, null, false, null)]
    public void Forming_automatically_keeps_to_cost_and_filter(int cost, PanelAutoParty.FilterType? tick, bool withSupporters, string? party)
    {
        Player.costMax = cost;
        var filter = new AutoFormFilter();
        filter.SetBasicFilterList(tick is null ? [] : [(int)tick]);

        Assert.Equal(party is not null, new AutoFormPartyManager(_model, filter, 0).Form(withSupporters));
        Assert.Equal(party ?? "1+5 2 3 | 4", Slots(_model.GetFormation(0)));
    }

    /// <summary>
    /// Numbers count from Warrior. In the first row 4 is added though no job was ticked; in the
    /// second 0 goes and 4 stays; in the third 4 was not among the ticked jobs, so nothing changes.
    /// </summary>
    [Theory]
    [InlineData(new[] { 6, 5 }, new[] { 4, 6, 5 })]
    [InlineData(new[] { 0, 7, 4 }, new[] { 4, 7 })]
    [InlineData(new[] { 0, 7 }, new[] { 0, 7 })] // the player has left the fifth job out
    public void The_fourth_members_filter_keeps_the_rarities_and_only_the_fifth_job(int[] ticks, int[] narrowed)
    {
        var filter = new AutoFormFilter();
        filter.SetBasicFilterList([.. ticks]);
        filter.ChangeForFourthMainMember();
        Assert.Equal(narrowed, filter.ConvertToCommonInBasic().Select(tick => tick - (int)PartyManager.FilterType.Warrior));
    }

    /// <summary>
    /// Each row stores one key and asks for a battle that may have another. Tower ignores
    /// BattlePartyIdx and starts at 0, and a stored 20 is refused in favour of 0.
    /// </summary>
    [Theory]
    [InlineData("BattlePartyIdx", 3, SelectedPartyIndexManager.Type.Uzu, 3)]
    [InlineData("BattlePartyIdx", 3, SelectedPartyIndexManager.Type.Tower, 0)]
    [InlineData("TowerBattlePartyIdx", 4, SelectedPartyIndexManager.Type.Tower, 4)]
    [InlineData("BattlePartyIndex_Raid", 5, SelectedPartyIndexManager.Type.RaidAnger, 5)]
    [InlineData("BattlePartyIndex_MopUpB", 6, SelectedPartyIndexManager.Type.MopUpA, 6)]
    [InlineData("BattlePartyIndex_Normal", 7, SelectedPartyIndexManager.Type.MopUpA, 7)]
    [InlineData("BattlePartyIndex_Normal", 20, SelectedPartyIndexManager.Type.Normal, 0)]
    public void A_battle_that_was_never_fought_takes_the_party_of_a_related_one(string key, int stored, SelectedPartyIndexManager.Type battle, int party)
    {
        LocalSettings.Set(key, stored);
        Assert.Equal(party, SelectedPartyIndexManager.LoadSavedPartyIndex(battle));
    }
}
