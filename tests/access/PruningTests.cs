/*
 * Checks how the deleteDefaultData methods of DataAccessor strip a parsed table. Each test parses
 * JSON with Table, lets one method change that table in place, and then reads the same object
 * again, so nothing is returned. What remains shows which keys survived.
 */
namespace Veylorn.Tests;

public class PruningTests : RecordTest
{
    /// <summary>
    /// The dropped value depends on the key: -1 goes for weaponid while 0 stays for weaponid2, and
    /// 0.5 goes for skillflag but stays for growth. Numbers written as text count too, as "0.7"
    /// does for atkrange.
    /// </summary>
    [Theory]
    [InlineData("""{"cid":10,"title":"X","is_enemy":1}""", "cid is_enemy")]
    [InlineData("""{"weaponid":-1,"weaponid2":0,"ring":null,"title":null}""", "weaponid2 ring")]
    [InlineData("""{"modelscale":0.8,"atkrange":"0.7","defphysics":1,"defmagic":"","hp_offset":null}""", "")]
    [InlineData("""{"modelscale":1,"atkrange":0.8,"growth":0.5,"skillflag":0.5,"disp_quest":0,"meet_chara":1}""", "modelscale atkrange growth meet_chara")]
    [InlineData("""{"growth":[],"title":{},"hpflag":false,"gender":true}""", "growth title gender")]
    public void Characters_lose_what_their_record_starts_with(string row, string left)
    {
        var table = Table($$"""{"charainfo":[{{row}}]}""");
        DataAccessor.deleteDefaultData_CharaInfo(table);
        Assert.Equal(left, string.Join(' ', ((Dictionary<string, object?>)((List<object?>)table["charainfo"]!)[0]!).Keys));
    }

    [Fact]
    public void Weapons_and_quests_do_too()
    {
        var weapons = Table("""{"weaponlist":[{"id":1,"rank":"","equip_type":5},{"rank":"1"},{"rank":"2"},null],"evolve":7}""");
        DataAccessor.deleteDefaultData_WeaponList(weapons);
        Assert.Equal("""{"weaponlist":[{"id":1},{},{"rank":"2"},null],"evolve":7}""", Json.Serialize(weapons));

        var quests = Table("""{"questdigest":[[{"quest_id":1,"story":0,"v3":false}],null,[{"icon":"","v3":true}]]}""");
        DataAccessor.deleteDefaultData_QuestData(quests);
        Assert.Equal("""{"questdigest":[[{"quest_id":1}],null,[{"v3":true}]]}""", Json.Serialize(quests));
    }

    /// <summary>
    /// A null entry is passed over in the weapon list, but the number 7 among characters must
    /// throw.
    /// </summary>
    [Fact]
    public void A_damaged_character_table_is_not_kept() =>
        Assert.ThrowsAny<Exception>(() => DataAccessor.deleteDefaultData_CharaInfo(Table("""{"charainfo":[{"cid":1},7]}""")));
}
