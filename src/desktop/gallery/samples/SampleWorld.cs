/*
 * Loads the game's static tables from JSON files beside the program and builds a player from them,
 * all in DataManager's shared state. Fill is the entry, and the samples also use Read for JSON of
 * their own. The character table must be loaded before the player, whose cards are made from its
 * rows.
 */
namespace Veylorn.Desktop;

/// <summary>The stand-in server's tables and a player who owns something of everything, without a server.</summary>
public static class SampleWorld
{
    public static void Fill()
    {
        // Comes first, as the lines below write into the members of DataManager.
        DataManager.CreateInstance();
        DataManager.item.FromJSONDictionary(Table("itemlist"));
        DataManager.skill.FromJSONDictionary(Table("skilllist"));
        DataManager.chara.FromJSONDictionary(Table("charainfo"));
        DataManager.weapon.FromJSONDictionary(Table("weaponlist"));
        DataManager.map.createAreaInfo(Table("worldinfo"));
        // Takes the list inside the table, not the whole table as its neighbours do.
        DataManager.motionlist.ToObject(Table("motionlist")["motionlist"]);
        DataManager.eventBadge.FromJSONDictionary(Read(
            """{"event_badge":[{"position":4,"start":1,"end":2147483647,"text":"限時召喚"},{"position":601,"start":0,"end":2147483647,"text":"特價中"}]}"""));
        DataManager.exchangeShop.shop_setting = [new() { shop_id = 1, point_type = 1, icon_bndl = "Point01" }, new() { shop_id = 2, point_type = 2, icon_bndl = "Point02" }];
        DataManager.config.cut_stamina_recover = 5;
        DataManager.gameinfo.settings = new() { purchase = true };
        DataManager.user.offeredCount = new() { cnt = 3 };
        // Card levels run from 24 to 93 and then start again: rows 0 and 70 both get 24.
        // Experience is read at level minus 2, so level 24 uses _next[22], plus 300. Item counts
        // stay below 9999: id 10 gives 12340 % 9999 = 2341.
        DataManager.user.player = new()
        {
            lv = 42, tutorial = 21, staminaMax = 60, cardMax = 300, soulStone = 12345, presentCnt = 8, is_gunki_enable = true,
            presentList = [new()],
            card = [.. DataManager.chara.charainfo!.Select((c, i) => new CardInfo(c.cid, CardType.Chara) { idx = i + 1, lv = 24 + i % 70, exp = ExpTableList._table[c.exp_type]._next[22 + i % 70] + 300, disp_exp = 300, next_exp = 900 })],
            item = [.. new[] { 1, 2, 7, 10, 11, 13, 16, 20, 39, 43, 44, 45, 46 }.Select(id => new PlayerItemData(id, id * 1234 % 9999))],
        };
    }

    public static Dictionary<string, object?> Table(string name) => Read(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "world", name + ".json")));

    /// <summary>
    /// The outermost JSON value must be an object; a list there fails the cast.
    /// </summary>
    public static Dictionary<string, object?> Read(string json) => (Dictionary<string, object?>)Json.Deserialize(json)!;
}
