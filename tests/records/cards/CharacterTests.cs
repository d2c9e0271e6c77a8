/*
 * Checks the character store and what hangs on its rows: limit break materials, motions and home
 * regions. The store has two halves, server rows read by FromJSONDictionary and archive rows read
 * by FromScriptableObject, and most rules here concern which half answers. Some results also need
 * the player, the owned cards or the clock, so those are set before the store is asked. The later
 * tests read their own small tables and show what missing, broken or unknown values turn into.
 */
namespace Veylorn.Tests;

public class CharacterTests : RecordTest
{
    static daCharacter Store => DataManager.chara;

    /// <summary>
    /// Fills the archive half of the store; FromJSONDictionary fills the server half.
    /// </summary>
    static void Archive(string table) => Store.FromScriptableObject(new() { mdCharacter = Table(table) });

    static int[] Ids(IEnumerable<charaParameter> rows) => [.. rows.Select(row => row.cid)];

    [Fact]
    public void Server_rows_answer_first_and_the_archive_for_the_rest()
    {
        // The bare 5 is no table and becomes a row with cid 0, which is why 0 appears in the lists
        // below and get(5) finds nothing.
        Store.FromJSONDictionary(Table("""{"charainfo": [{"cid": 9, "name": "new"}, 5, {"cid": 3}], "samechara": [{"cid": 31, "src_cid": 0}, {"cid": 33, "src_cid": -1}]}"""));
        Archive("""{"charainfo": [{"cid": 9, "name": "old"}, {"cid": 4, "name": "kept"}], "samechara": [{"cid": 31, "src_cid": 30}, {"cid": 32, "src_cid": 30}, {"cid": 33, "src_cid": 30}]}""");

        Assert.Equal("new", Store.get(9)!.name);
        Assert.Equal("kept", Store.get(4)!.name);
        Assert.Null(Store.get(5));
        // Server rows come first in order of cid, then archive rows whose cid the server did not
        // send.
        Assert.Equal([0, 3, 9, 4], Ids(Store.CreateAllCharaList()));
        // Access by index runs the other way, archive before server, and does not merge the
        // halves: 9 is met twice, so the length is 5.
        Assert.Equal([4, 9, 0, 3, 9], Ids(Enumerable.Range(0, Store.charainfoLength).Select(i => Store.charaInfoIndex(i)!)));
        Assert.Null(Store.charaInfoIndex(5));
        // A server source of 0 holds against the archive's 30, while -1 lets the archive answer.
        // Without a row the source is -1. With the own id as fallback, 31 and 34 stand for
        // themselves, so the variants of 30 are 32 and 33.
        Assert.Equal([0, 30, 30, -1], new[] { 31, 32, 33, 34 }.Select(Store.getSrcCharaId));
        Assert.Equal([31, 30, 30, 34], new[] { 31, 32, 33, 34 }.Select(Store.getSrcOrOwnCharaId));
        Assert.Equal([32, 33], Store.getListSrcID(30)!);
    }

    [Fact]
    public void A_table_without_a_list_keeps_the_rows()
    {
        Store.FromJSONDictionary(Table("""{"charainfo": [{"cid": 1}], "hidechara": [{"end_time": 2000000000, "comment_cids": [1]}]}"""));
        // A null list is passed over, so character 1 stays. The hidechara entry stays too, which
        // is why the list with the talk check is empty.
        Store.FromJSONDictionary(Table("""{"charainfo": null}"""));
        Assert.NotNull(Store.get(1));
        Assert.Empty(Store.CreateAllCharaList(useHideTalkCheck: true));
        // clear() takes the rows away but leaves charaTiming in place.
        Store.clear();
        Assert.Null(Store.get(1));
        Assert.NotNull(Store.charaTiming);
    }

    /// <summary>
    /// Equal ids match without a look at the sources. With checkSource, a variant matches its
    /// source in either order and another variant of that source. 7 and 8 both have no source, and
    /// that shared lack does not make them the same.
    /// </summary>
    [Theory]
    [InlineData(5, 5, false, true)]
    [InlineData(5, 0, true, false)]
    [InlineData(11, 10, true, true)]
    [InlineData(10, 11, true, true)]
    [InlineData(11, 12, true, true)]
    [InlineData(11, 12, false, false)]
    [InlineData(11, 21, true, false)]
    [InlineData(7, 8, true, false)]
    public void Variants_are_their_source(int one, int other, bool checkSource, bool same)
    {
        Store.FromJSONDictionary(Table("""{"samechara": [{"cid": 11, "src_cid": 10}, {"cid": 12, "src_cid": 10}, {"cid": 21, "src_cid": 20}]}"""));
        Assert.Equal(same, Store.IsSameCharacter(one, other, checkSource));
    }

    [Fact]
    public void The_main_hero_is_known_once_both_halves_are_in_and_has_the_players_name()
    {
        const string rows = """{"charainfo": [{"cid": 20001, "title": "T", "name": "master"}], "samechara": [{"cid": 20001, "src_cid": 7015}]}""";
        DataManager.user.player = new() { heroName = "mine" };
        Store.FromJSONDictionary(Table(rows));
        // The server half alone is not enough; the variants of the hero are known once the archive
        // is in as well.
        Assert.False(charaParameter.IsMainHero(20001));
        Archive("""{"samechara": [{"cid": 7206, "src_cid": 7015}]}""");
        Assert.All([7015, 7206, 20001], id => Assert.True(charaParameter.IsMainHero(id)));

        var hero = Store.get(20001)!;
        // The player's name replaces the one in the table, also after the title. Passing true to
        // GetFullName keeps the table's name, and a null separator joins the parts directly.
        Assert.Equal(("mine", "T・mine", "Tmaster"), (hero.name, hero.GetFullName(false, "・"), hero.GetFullName(true, null)));
        // An empty player name falls back to the table.
        DataManager.user.player.heroName = "";
        Assert.Equal("master", hero.name);

        Store.clear();
        Assert.False(charaParameter.IsMainHero(7015));
        // After clear() the server table is enough, because the archive half was read before and
        // need not come again.
        Store.FromJSONDictionary(Table(rows));
        Assert.True(charaParameter.IsMainHero(7015));
    }

    [Fact]
    public void Hidden_characters_appear_at_their_release_or_when_owned()
    {
        // Characters 1, 2 and 4 are hidden from the frame list until 2000 and 3 from the talk
        // list. The second entry for 3 ended at 5 and no longer hides it.
        Store.FromJSONDictionary(Table("""
            {"charainfo": [{"cid": 1}, {"cid": 2}, {"cid": 3}],
             "hidechara": [{"end_time": 2000, "frame_cids": [1, 2, 4], "comment_cids": [3]}, {"end_time": 5, "frame_cids": [3]}]}
            """));
        Archive("""{"charainfo": [{"cid": 4}, {"cid": 5}]}""");
        DataManager.user.player = new() { ownedCard = [2, 4] };

        At(1999);
        // Character 2 shows early because the player owns it. Character 4 is owned too, but its
        // row comes from the archive and it stays out until the release.
        Assert.Equal([2, 3, 5], Ids(Store.CreateAllCharaList(useHideFrameCheck: true)));
        Assert.Equal([1, 2, 4, 5], Ids(Store.CreateAllCharaList(useHideTalkCheck: true)));
        // The end time itself already counts as released.
        At(2000);
        Assert.Equal([1, 2, 3, 4, 5], Ids(Store.CreateAllCharaList(useHideFrameCheck: true, useHideTalkCheck: true)));
    }

    [Fact]
    public void A_row_has_defaults_for_what_the_table_leaves_out()
    {
        Store.FromJSONDictionary(Table("""
            {"charainfo": [
                {"cid": 12, "skillflag": 9, "skillflag0_0": -1, "skillflag1_1": 1, "skillid": "none", "maxlv": 50, "limit_break": 4,
                 "jobtype": "HEALER", "movetype": 13, "sp_ring": 5, "v_motionid": 8, "d_voice": 1,
                 "pattern1": 5, "pattern3": 7, "pattern4": -1, "pattern8": 3},
                {"cid": 123456, "is_enemy": true, "ring": 0, "isv2": 5, "movetype": 15, "modelname": "slime"}]}
            """));
        var (friend, enemy) = (Store.get(12)!, Store.get(123456)!);

        // The flags are put together from two halves of 32 bits: -1 in the low half gives
        // 4294967295, and 1 in the high half gives 4294967296. The plain skillflag of 9 does not
        // show.
        Assert.Equal((4294967295, 4294967296), (friend.skillflag, friend.skillflag1));
        // A missing ring is -1, which keeps it apart from a price of 0.
        Assert.Equal((-1, 5, 0), (friend.ring, friend.spring, enemy.ring));
        Assert.Equal((1f, 0.7f, 0.8f, -1), (friend.defphysics, friend.atkrange, friend.modelscale, friend.weaponid));
        Assert.Empty(friend.skillid);
        // The job may be given by name, and the highest cap is 50 + 4 * 5 = 70.
        Assert.Equal((JOB_TYPE.HEALER, 8, 70), (friend.jobtype, friend.vmotionid, friend.maxlv_limit));
        Assert.Equal((true, false), (friend.IsBuddy(), enemy.IsBuddy()));
        Assert.Equal((true, false), (friend.isVersion3, enemy.isVersion3 || enemy.isVersion1_2 || enemy.isVersion4));
        // Without a modelname the name is built from the cid, filled up to five digits.
        Assert.Equal(("char00012_body", "slime"), (friend.model_name, enemy.model_name));
        Assert.Equal(("VOICE_00012_1", "VOICE_00012_d", "", null), (friend.FirstVoice, friend.DenjuVoice, friend.Beloved1Voice, enemy.SkillVoice));
        // The list has a place for each number from 0 to 8, with 0 where the table has no pattern.
        // The span version drops both 0 and -1 and needs a buffer with room for all nine.
        Assert.Equal([0, 5, 0, 7, -1, 0, 0, 0, 3], friend.GetBossPatternList());
        Assert.Equal([5, 7, 3], friend.GetBossPatternNoZeroSpanArray(new int[9]).ToArray());
    }

    [Fact]
    public void Room_goods_are_earned_by_favor_and_limit_breaks()
    {
        Store.FromJSONDictionary(Table("""{"charainfo": [{"cid": 1, "limit_break": 5}]}"""));
        var chara = Store.get(1)!;
        // With no player set, no condition counts as met. The caller lends the buffer of four
        // flags.
        Assert.Equal([false, false, false, false], chara.GetGoodsConditionClearedFlags(new bool[4]).ToArray());

        DataManager.charaFavorLv.AddData(new() { data = [new() { src_cid = 1, lv = 150 }] });
        DataManager.user.player = new() { ownedCard = [1], card = [new(1, CardType.Chara) { limit_break = 2 }] };
        // Favor 150 and two of five limit breaks meet the first two conditions; the number of
        // goods to receive is still 0.
        Assert.Equal([true, true, false, false], chara.GetGoodsConditionClearedFlags(new bool[4]).ToArray());
        Assert.Equal(0, chara.GetReceivableCharaGoodsNum());
    }

    [Fact]
    public void The_archive_reads_its_four_tables()
    {
        using var file = new MemoryStream();
        // The gzip stream must be closed before the bytes are taken, as its end is written on
        // closing. ToArray() still works on the memory stream that is closed along with it.
        using (var gzip = new System.IO.Compression.GZipStream(file, System.IO.Compression.CompressionMode.Compress))
            gzip.Write("""{"_mdCharacter": {"charainfo": [{"cid": 8}]}, "_mdSkill": {}, "_mdBossInfo": {}, "_mdSAbirity": {}}"""u8);
        Store.FromScriptableObject(VeylornArchiveData.Read(file.ToArray()));
        Assert.NotNull(Store.get(8));
    }

    /// <summary>
    /// The start belongs to the period and the end does not. A 0 on either side leaves that side
    /// open.
    /// </summary>
    [Theory]
    [InlineData(0, 1000, 999, true)]
    [InlineData(0, 1000, 1000, false)]
    [InlineData(1000, 0, 999, false)]
    [InlineData(1000, 0, 1000, true)]
    [InlineData(0, 0, 5, true)]
    public void Limit_break_materials_have_their_time(int start, int end, int time, bool usable) =>
        Assert.Equal(usable, new charaLimitBreakParam { start_time = start, end_time = end }.IsInPeriod(time));

    /// <summary>
    /// Each case changes one member of a material that fits. Job 5 fits a wizard too, an empty list
    /// of ids sets no limit, and a list or cid2 that names another character shuts this one out.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("\"jobtype\": 5", true)]
    [InlineData("\"jobtype\": 1", false)]
    [InlineData("\"rarity\": 5", false)]
    [InlineData("\"cid2\": 7", true)]
    [InlineData("\"cid2\": 8", false)]
    [InlineData("\"rare_gacha_cids\": []", true)]
    [InlineData("\"rare_gacha_cids\": [9]", false)]
    public void Limit_break_materials_fit_some_cards(string change, bool fits)
    {
        Store.FromJSONDictionary(Table("""{"charainfo": [{"cid": 7, "rarity": 4, "jobtype": 2, "limit_break": 3}]}"""));
        var material = new charaLimitBreakParam { rarity = 4, jobtype = JOB_TYPE.WIZARD };
        // The tripled braces put the change between the braces of a JSON object. Members it does
        // not name keep the values set above.
        Json.ReadRow(material, Table($"{{{change}}}"));

        Assert.Equal(fits, material.IsMatchLimitBreak(new(7, CardType.Chara) { limit_break = 2 }));
        // A card at its last limit break, 3 of 3, fits no material. A material that names nobody
        // may fit character 7 but does not contain it as a selected one.
        Assert.False(material.IsMatchLimitBreak(new(7, CardType.Chara) { limit_break = 3 }));
        Assert.Equal(change.Contains("7"), material.IsContainedSelectedCharaIds(7));
    }

    [Fact]
    public void A_broken_motion_list_changes_nothing()
    {
        var motions = DataManager.motionlist;
        Assert.Null(motions.Get(2));
        motions.ToObject(Json.Deserialize("""[{"_motionID": 2, "_walk": "w"}, {"_motionID": 1}]"""));
        // The 4 is no motion, so reading throws, and motion 3 before it is not kept either: the
        // old list is replaced as a whole or not at all. A value that is no list is passed over
        // without an exception.
        Assert.ThrowsAny<Exception>(() => motions.ToObject(Json.Deserialize("""[{"_motionID": 3}, 4]""")));
        motions.ToObject("no list");
        Assert.Equal(("w", "", null), (motions.Get(2)!._walk, motions.Get(1)!._appear, motions.Get(1)!._escape));
        Assert.Null(motions.Get(3));
    }

    [Fact]
    public void Home_filters_name_each_region_once_in_order()
    {
        // Before the regions are read, a general name stands in and an error is logged.
        Assert.Equal("這個地區", DataManager.home.GetName(3));
        Assert.Equal(["homelist master == null"], Errors);

        Json.ToObject(DataManager.home, Table("""
            {"homelist": [{"home_id": 11, "name": "x"}, {"home_id": 7, "name": "seven"}, {"home_id": 3, "name": "three"}, {"home_id": 3, "name": "again"}]}
            """));
        Store.FromJSONDictionary(Table("""
            {"charainfo": [{"cid": 1, "home": 7, "battle_home": 3}, {"cid": 2, "home": 3}, {"cid": 4, "home": 11, "isv2": 2}]}
            """));
        // Owned id 99 has no character row and is passed over.
        DataManager.user.player = new() { ownedCard = [1, 2, 4, 99] };

        // Region 3 is listed twice and keeps its first name; region 11 is left out here.
        Assert.Equal([new(3, "three"), new(7, "seven")], DataManager.home.GetAllIndexNameList());
        // The regions come from both home and battle_home of the owned characters. The argument
        // narrows them by version: 11 belongs to character 4 with isv2 2, which counts as version
        // 4.
        Assert.Equal([3, 7, 11], daHome.GetIndexNameList().Keys);
        Assert.Equal([3, 7], daHome.GetIndexNameList(3).Keys);
        Assert.Equal([11], daHome.GetIndexNameList(4).Keys);
    }
}
