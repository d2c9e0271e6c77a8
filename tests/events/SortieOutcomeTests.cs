/*
 * Checks the arithmetic of a sortie: one character's damage, the troop that is picked with its
 * sums, and the spread of chain lengths. Single figures come straight from SortieCharaInfo, while
 * the troop test runs SeqSortie.ComputeOutcome on the player's cards and reads the result from the
 * static SortieTemporary, which Dispose destroys so that no outcome reaches the next test.
 */
using Veylorn.Desktop;
using static Veylorn.SortieInfo;

namespace Veylorn.Tests;

public sealed class SortieOutcomeTests : RecordTest
{
    /// <summary>An archer of home 2, with a bow.</summary>
    const int Archer = 1001;

    public SortieOutcomeTests()
    {
        DataManager.chara.FromJSONDictionary(SampleWorld.Table("charainfo"));
        DataManager.weapon.FromJSONDictionary(SampleWorld.Table("weaponlist"));
        DataManager.user.player = new();
    }

    public override void Dispose()
    {
        SortieTemporary.Destroy();
        base.Dispose();
    }

    static CardInfo Card(int cid, int hp, int atk, int limitBreaks = 0) => new(cid, CardType.Chara) { idx = cid, HP = hp, ATK = atk, limit_break = limitBreaks };

    /// <summary>
    /// Takes the numbers in threes: type, id, rate. A count that is no multiple of three would fail
    /// on the last, shorter chunk.
    /// </summary>
    static SpSetting[] Bonuses(params int[] numbers) => [.. numbers.Chunk(3).Select(one => new SpSetting { sp_type = (SpType)one[0], sp_id = one[1], sp_rate = one[2] })];

    /// <summary>
    /// Second row: (2100 + 4400) / 5 = 1300, lifted to 1430 by the owned count; x 1.5 = 2145; x
    /// 1.05 = 2252.25, cut to 2252. The chain multiplies the uncut value by 1.2 plus 0.3 for each
    /// break, here 1.8, which gives 4054. Bonus rates multiply, so 115, 107 and 119 make 146, but
    /// 150 twice stops at 200.
    /// </summary>
    [Theory]
    //          HP      ATK   breaks owned factor  base    rate total   damage  in the chain
    [InlineData(2100, 4400, 0, 15, 0.975f, 1301, 100, 1301, 1268, 1522)]
    [InlineData(2100, 4400, 2, 1500, 1.05f, 1430, 150, 2145, 2252, 4054, 2, 1, 150, 3, 9, 200)]
    [InlineData(2100, 4400, 0, 0, 1f, 1300, 200, 2600, 2600, 3120, 1, 3, 150, 3, 2, 150)]
    [InlineData(2100, 4400, 0, 0, 1f, 1300, 146, 1898, 1898, 2277, 1, 3, 115, 2, 1, 107, 3, 2, 119)]
    [InlineData(250000, 250000, 4, 0, 1f, 100000, 100, 100000, 100000, 240000)]
    public void A_characters_figures(int hp, int atk, int breaks, int owned, float factor, int baseParam, int rate, int total, int damage, int chained, params int[] bonuses)
    {
        var chara = new SortieCharaInfo(Card(Archer, hp, atk, breaks), Bonuses(bonuses), factor, Archer, false, false, owned);
        Assert.Equal((baseParam, rate, total, damage), (chara.baseParam, chara.charaTypeBonusTotalRate, chara.totalParam, chara.damageValue));
        // AttendChain returns what the chain adds and raises damageValue itself, so it has to run
        // before the value is read. A tuple's parts are evaluated from left to right.
        Assert.Equal((chained - damage, chained), (chara.AttendChain(factor), chara.damageValue));
    }

    [Fact]
    public void Of_one_characters_versions_the_strongest_goes_and_a_short_troop_all_joins_the_chain()
    {
        DataManager.user.player!.card = [Card(7015, 1000, 1000), Card(Archer, 2000, 3000), Card(7206, 5000, 5000), Card(1002, 500, 500), Card(Archer, 10, 10)];
        SeqSortie.ComputeOutcome();

        var play = SortieTemporary.Instance;
        Assert.Equal([7206, Archer, 1002], play.attendCharaList.Select(one => one.cid));
        Assert.Equal([0, 1, 2], play.cutinOrderList.Order());
        Assert.Equal((3, 3200), (play.chainNum, play.totalParamSum));
        // The members bring 2000 + 1000 + 200 = 3200, and x 1.2 in the chain makes 3840, of which
        // 640 is the bonus. Cutting the fraction of three members can lose up to 3.
        Assert.InRange(play.totalDamage, 3840 * play.lastDamageCorCoef - 3, 3840 * play.lastDamageCorCoef + 0.01);
        Assert.InRange(play.chainBonusDamage, 640 * play.lastDamageCorCoef - 3, 640 * play.lastDamageCorCoef + 3);
    }

    [Theory]
    [InlineData(49, 5, 0.33, 20, 0.14)]
    [InlineData(50, 5, 0.25, 25, 0.14)]
    [InlineData(99, 10, 0.25, 30, 0.14)]
    [InlineData(100, 15, 0.14, 30, 0.16)]
    public void More_members_draw_longer_chains(int members, int shortest, double shortShare, int longest, double longShare)
    {
        const int Draws = 10000;
        // The fixed seed makes the shares the same in each run; the tolerance is about three
        // standard deviations for 10000 draws.
        Rng.Seed(1);
        var drawn = Enumerable.Range(0, Draws).CountBy(_ => SeqSortie.LotteryChainNum(members)).OrderBy(count => count.Key).ToList();
        Assert.Equal((shortest, longest), (drawn[0].Key, drawn[^1].Key));
        Assert.Equal(shortShare, drawn[0].Value / (double)Draws, tolerance: 0.015);
        Assert.Equal(longShare, drawn[^1].Value / (double)Draws, tolerance: 0.015);
    }
}
