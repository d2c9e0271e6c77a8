/*
 * Pins the growth tables to known values and checks how favor points become levels, bonuses and
 * totals. The experience and bonus cases read static tables only. The last case goes through the
 * shared favor store: one batch is loaded, variants are removed, and a second batch is merged in
 * before levels are read.
 */
namespace Veylorn.Tests;

public class GrowthTableTests : RecordTest
{
    static daCharaFavorLv Favor => DataManager.charaFavorLv;

    /// <summary>
    /// Builds a server answer from short tuples of character, points and level.
    /// </summary>
    static daCharaFavorLv_J Batch(params (int Cid, int Points, int Level)[] entries) =>
        new() { data = [.. entries.Select(e => new CharaFavorParameter { src_cid = e.Cid, val = e.Points, lv = e.Level })] };

    [Fact]
    public void Experience_curves_end_where_the_server_does()
    {
        // The last value of each curve in turn, so that a lost or shifted row shows up.
        Assert.Equal(
            [1544000, 2524300, 3688300, 4828300, 8301900, 4372300, 5993100, 5628400, 4583200, 60600000, 181796960],
            ExpTableList._table.Select(curve => curve._next[^1]));
        Assert.Equal([400300, 429700, 522200, 556200], ExpTableList._table[8]._next[46..50]);
        Assert.Equal((99, 500, 1700), (ExpTableList._table[0]._next.Length, ExpTableList._table[0]._next[0], ExpTableList._table[0]._next[1]));
    }

    /// <summary>
    /// Each border belongs to the higher level: 89 points make 0 and 90 make 1. Negative points
    /// give 0, and 999 is the cap.
    /// </summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(89, 0)]
    [InlineData(90, 1)]
    [InlineData(1469, 10)]
    [InlineData(1470, 11)]
    [InlineData(12000, 50)]
    [InlineData(48620, 149)]
    [InlineData(68520, 200)]
    [InlineData(448119, 998)]
    [InlineData(int.MaxValue, 999)]
    public void Favor_points_make_levels(int points, int level) => Assert.Equal(level, daCharaFavorLv.CalcFavorLv(points));

    /// <summary>
    /// Bonuses don't grow evenly: the first 10 levels give 100, but 100 levels only 500. Attack and
    /// HP get the same.
    /// </summary>
    [Theory]
    [InlineData(-5, 0)]
    [InlineData(10, 100)]
    [InlineData(68, 442)]
    [InlineData(100, 500)]
    [InlineData(150, 870)]
    [InlineData(250, 1000)]
    public void Favor_levels_strengthen(int level, int bonus)
    {
        daCharaFavorLv.CalcStatusUp(true, level, out var atk, out var hp);
        Assert.Equal((bonus, bonus), (atk, hp));
    }

    [Fact]
    public void Variants_share_the_favor_of_their_source()
    {
        DataManager.chara.FromJSONDictionary(Table("""{"samechara": [{"cid": 11, "src_cid": 10}]}"""));
        Batch((10, 30000, 0), (11, 5, 7), (3, 0, 20)).ToObject(Favor);
        // Character 11 is a variant of 10, so its own entry goes. What remains is in order of
        // src_cid.
        Favor.RemoveNotSrcCidElement();
        Assert.Equal([3, 10], Favor.charaFavorList!.Select(favor => favor.src_cid));

        Favor.AddData(Batch((11, 0, 99), (3, 1, 21), (1, 90, 0)));
        // The variant's new 99 is ignored and the source answers for it. Its sent level is 0, so
        // 30000 points decide and make 100; with useNewOnly the sent 0 is returned.
        Assert.Equal((100, 0, 30000), (Favor.GetCharaFavorLv(11), Favor.GetCharaFavorLv(11, useNewOnly: true), Favor.getCharaFavorVal(11)));
        Assert.Equal((21, 1, 0), (Favor.GetCharaFavorLv(3), Favor.GetCharaFavorLv(1), Favor.GetCharaFavorLv(4)));
        // 100 for character 10, 21 as sent for 3, and 1 from the 90 points of 1.
        Assert.Equal(122, Favor.GetTotalFavorLv());
    }
}
