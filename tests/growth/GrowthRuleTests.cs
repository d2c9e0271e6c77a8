/*
 * Checks the rules of growing cards and weapons on a tiny table: which manuals the automatic
 * selection takes, how experience is rounded, and what whetting costs and promises. The
 * constructor loads one character of job 0 with a weapon of type 0, together with manuals and
 * stones that fit them or don't; the tests share this card.
 */
using static Veylorn.PanelArcanaBox;

namespace Veylorn.Tests;

public sealed class GrowthRuleTests : RecordTest
{
    const int Own = 91001, OwnSmall = 91002, Any = 91003, Other = 91004, Crumb = 91005;

    readonly CardInfo _card;

    public GrowthRuleTests()
    {
        // The cap, level 5, lies just past 5,600.
        DataManager.chara.FromJSONDictionary(Table(
            """
            {"charainfo":[{"cid":11,"rarity":5,"jobtype":0,"maxlv":5,"exp_type":0,"weaponid":1}],"chararein":[
              {"id":91001,"rarity":4,"exp":2500,"jobtype":0},{"id":91002,"rarity":2,"exp":1000,"jobtype":0},{"id":91003,"rarity":5,"exp":9000,"jobtype":5},
              {"id":91004,"rarity":5,"exp":999,"jobtype":1},{"id":91005,"rarity":1,"exp":1,"jobtype":5}]}
            """));
        DataManager.weapon.FromJSONDictionary(Table(
            """{"weaponlist":[{"id":1,"type":0}],"reinforce":[{"id":92001,"type":0,"success_rate":0.25},{"id":92002,"type":3,"success_rate":1}]}"""));
        _card = new(11, CardType.Chara);
    }

    static ArcanaItem Manual(int id, int owned) => new(id, owned, CardType.CharaReinforce);

    /// <summary>
    /// In the first row two manuals of 2500 give 5000, and one of 1000 passes the cap where a third
    /// of 2500 would waste more. Without the small one, a third 2500 is still taken before the 9000
    /// for any job. Selections end at 100 pieces, even if 500 are owned and the cap is far.
    /// </summary>
    [Theory]
    [InlineData(new[] { Any, 9, OwnSmall, 9, Own, 9 }, new[] { Own, 2, OwnSmall, 1 })] // the smallest of the own job finishes
    [InlineData(new[] { Any, 9, Own, 9 }, new[] { Own, 3 })] // a less fitting one doesn't
    [InlineData(new[] { Crumb, 9, Any, 9 }, new[] { Any, 1 })]
    [InlineData(new[] { Other, 2 }, new[] { Other, 2 })]
    [InlineData(new[] { Crumb, 500 }, new[] { Crumb, 100 })]
    public void The_automatic_selection_wastes_as_little_as_it_can(int[] owned, int[] taken) => Assert.Equal(taken,
        PanelCompose.AutoSetResourceList(_card, owned.Chunk(2).Select(pair => Manual(pair[0], pair[1])), null)
            .SelectMany(entry => new[] { entry.arcana.ID, (int)entry.selectedNum }));

    [Fact]
    public void Another_job_is_cut_for_each_manual_and_a_campaign_for_the_sum()
    {
        SelectedArcana[] three = [new(new(Manual(Other, 3)), 3)];

        // A manual of another job counts four fifths: 999 becomes 799.2, cut to 799 for each. The
        // campaign multiplies the sum, 2397 x 1.5 = 3595.5, cut to 3595; cutting for each manual
        // would give 3594.
        Assert.Equal((3 * 799, 3595), (PanelCompose.GetAddExp(_card, three, null), PanelCompose.GetAddExp(_card, three, new() { exp_rate = 1.5f })));
    }

    /// <summary>
    /// Gold for these three stones is 750 x (points + 2), so 9 points cost 8250. The chance falls
    /// in steps instead: 60 at 29 points, 30 at 30.
    /// </summary>
    [Theory]
    [InlineData(9, 100, 8_250)]
    [InlineData(10, 80, 9_000)]
    [InlineData(29, 60, 23_250)]
    [InlineData(30, 30, 24_000)]
    [InlineData(49, 20, 38_250)]
    [InlineData(120, 10, 91_500)]
    public void Whetting_gets_dearer_and_less_certain(int points, int percent, long gold)
    {
        _card.weaponReserve = [new() { weaponid = 1, weaponCritical = points }];
        SelectedArcana[] stones = [new(new(new ArcanaItem(92001, 9, CardType.WeaponReinforce)), 2), new(new(new ArcanaItem(92002, 9, CardType.WeaponReinforce)), 1)];

        Assert.Equal((percent, gold), (PanelWepCompose.GetWeaponSuccessRate(stones, _card, 0), PanelWepCompose.CalcNeedMoney(_card, stones, 0)));
    }
}
