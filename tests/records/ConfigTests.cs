/*
 * Checks how a downloaded configuration lands in the shared daConfig, and how its lookups answer
 * at and outside their limits.
 */
namespace Veylorn.Tests;

public class ConfigTests : RecordTest
{
    static daConfig Config => DataManager.config;

    /// <summary>
    /// The object takes the values in two steps, first by field, then through FromJSONDictionary.
    /// Each step gets its own freshly parsed table.
    /// </summary>
    static void Load(string json)
    {
        Json.ToObject(Config, Table(json));
        Config.FromJSONDictionary(Table(json));
    }

    [Fact]
    public void A_download_changes_only_what_it_names()
    {
        // An item_max of 0 gives the large default instead of no items. Of the room keys, x is
        // dropped and 02 does not displace the 5 of key 2; a room without an entry answers -1.
        Load("""{"stamina_recover":300,"item_max":0,"hq_req_room":{"2":5,"x":1,"02":9},"sell_ring":{"chara":[1,2]}}""");
        Assert.Equal((300, 600, 99999999999), (Config.stamina_recover, Config.power_recover, Config.ItemNumMax));
        Assert.Equal((5, -1), (Config.HeadquartersOpenRoomCharaNum(2), Config.HeadquartersOpenRoomCharaNum(3)));
        Assert.Equal([1, 2], Config.sell_ring.chara!);

        // Plain values outlast an answer that omits them, but the room table does not: room 2 is
        // back at -1.
        Load("""{"item_max":7}""");
        Assert.Equal((300, 7, -1), (Config.stamina_recover, Config.ItemNumMax, Config.HeadquartersOpenRoomCharaNum(2)));
    }

    [Theory]
    [InlineData(daConfig.HelperType.NonFriend, 10)]
    [InlineData(daConfig.HelperType.Teacher, 50)]
    [InlineData(daConfig.HelperType.Max, -1)]
    [InlineData((daConfig.HelperType)(-1), -1)]
    public void Helpers_earn_points_by_kind(daConfig.HelperType helper, int points) => Assert.Equal(points, Config.BattleHelpArcanaPoint(helper));

    [Theory]
    [InlineData(0, false)]
    [InlineData(1000, true)]
    [InlineData(1001, false)]
    public void The_demons_debuff_ends_at_its_time(int offTime, bool isExempt)
    {
        // The clock stands at 1000. The debuff is off from the very second named, and 0 means that
        // no end is set.
        At(1000);
        Config.uzu_majin_debuf_offtime = offTime;
        Assert.Equal(isExempt, Config.IsUzuMajinDebuffExemption());
    }
}
