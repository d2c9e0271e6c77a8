/*
 * Provides the worlds on which the server tests run. StartSample starts a server with the sample
 * world and one prepared account, on a clock that moves when a test sets it; the other tests here
 * build on it. Write instead lays a small world of JSON files into a folder, from the table in
 * Files, and can change the tutorial step at which players begin. The pictures of the two worlds
 * are kept in separate folders under the system's temporary path, since the same characters look
 * different in each.
 */
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>
/// A world of a few lines, so that the sample world may change without these tests: for each generation
/// of the story two quests, a route with a treasure, a patrol to repeat, and a friend's quest.
/// </summary>
static class TestWorld
{
    /// <summary>Drawn pictures stay here for the next run: those of the sample world, and those of this one, whose people look otherwise.</summary>
    public static readonly string Bundles = Path.Combine(Path.GetTempPath(), "veylorn-test-bundles"), OwnBundles = Bundles + "-small";

    /// <summary>
    /// Spliced into the quest rows below as bare JSON members, hence no braces around it and no
    /// comma at its end. It already sets a stamina of 3; quest 51 writes its own 2 after it, which
    /// counts only with a reader that lets the later of two equal keys win.
    /// </summary>
    const string Place = "\"area_id\":1,\"place_id\":1,\"chapter_cnt\":1,\"chapter_list\":[1],\"bg_list\":[1],\"stamina\":3";

    /// <summary>
    /// Pairs of a path without its extension and the content. The entries refer to each other by
    /// id, so a quest added to questdigest also needs its battle in play/battles, and its place in
    /// episodeinfo or a route if it belongs to the story. The empty lists in questdigest hold
    /// positions: quests 20 to 42 stand at index 2, 51 and 52 at index 4. Battles are generated
    /// from the list of ids, and 21 alone names a drama, the file play/drama/one. The level curve
    /// runs 100, 200 and so on up to 9900. Characters 7015 and 101 to 103 must exist for the
    /// newcomer's cards.
    /// </summary>
    static readonly (string File, string Json)[] Files =
    [
        ("const", """{"stamina_recover":180}"""),
        ("charainfo", """
            {"charainfo":[
              {"cid":7015,"name":"艾倫","rarity":4,"cost":10,"maxlv":50,"limit_break":4,"inihp":600,"iniap":1500,"skillid":[0,1000]},
              {"cid":101,"name":"璃音","rarity":3,"cost":10,"maxlv":50,"limit_break":4,"inihp":400,"iniap":1000,"skillid":[0,1000]},
              {"cid":102,"name":"諾伊","rarity":3,"cost":10,"maxlv":50,"limit_break":4,"inihp":400,"iniap":1000,"skillid":[0,1000]},
              {"cid":103,"name":"米菈","rarity":3,"cost":45,"maxlv":50,"limit_break":4,"inihp":400,"iniap":1000,"skillid":[0,1000]}],
             "chararein":[{"id":91001,"exp":2000}]}
            """),
        ("weaponlist", """{"weaponlist":[]}"""),
        ("play/gift_codes", """[{"campaign":"a","code":"b","items":[{"type":4,"id":10,"val":5}]}]"""),
        ("battleinfo", """{"battle_bg":[]}"""),
        ("itemlist", """{"itemlist":[{"item_id":1},{"item_id":10}]}"""),
        ("missionlist", """{"missionlist":[{"id":5,"max_num":2,"quest_id":[51],"reward":{"type":5,"val":7}}]}"""),
        ("honor", """{"info_list":{"plate_list":[{"plate_id":1,"group_id":1}],"phrase_list":[{"phrase_id":1},{"phrase_id":2},{"phrase_id":50001}]}}"""),
        ("questdigest", $$$"""
            {"questdigest":[
              [{"quest_id":71,"type":0,{{{Place}}},"flag":{"chara":[{"cid":101,"lv":2}]},"append_skill":{"cid":101,"idx":1}}],
              [],
              [{"quest_id":20,"chapter_cnt":2,"chapter_list":[1,2]},
               {"quest_id":21,{{{Place}}},"reward_data":{"type":1,"box":3,"val":4}},
               {"quest_id":22,"kind":1,"from":1,"to":2,"area_id":1,"chapter_cnt":2,"chapter_list":[0,0],"bg_list":[1,0,2],"stamina":3,
                "route_treasure":[{"pre":0,"box":2},{"pre":1,"box":2}]},
               {"quest_id":23,"area_id":1,"place_id":2,"chapter_cnt":1,"chapter_list":[1],"stamina":3},
               {"quest_id":31,"v3":true,{{{Place}}},"stamina_list":[5,6,7],"reward_data_list":[{"type":1,"val":1},{"type":1,"val":2},{"type":1,"val":3}],
                "eneset_treasure_list":[[{"type":4,"id":10,"val":100}],null,[{"type":4,"id":10,"val":300}]]},
               {"quest_id":32,"v3":true,{{{Place}}}},
               {"quest_id":41,"qversion":4,{{{Place}}}},
               {"quest_id":42,"qversion":4,{{{Place}}}}],
              [],
              [{"quest_id":51,{{{Place}}},"stamina":2,"eneset_treasure":[{"type":4,"id":10,"val":300},{"type":5,"val":1}]},
               {"quest_id":52,{{{Place}}},"entry_limit_cnt":1}],
              [],[],[],[],[],[],[]],
             "v4_last_quest_ids":[]}
            """),
        ("episodeinfo", """{"episodeinfo":[{"type":2,"episode":[{"quest":[21,22]},{"quest":[23]}]}]}"""),
        ("questroute", """{"quest_route":[{"quest_id":31},{"quest_id":32,"must_reachi_1":31}]}"""),
        ("v4_questroute", """{"v4_quest_route":[{"quest_id":41},{"quest_id":42,"must_reach":41}]}"""),
        ("play/battles", string.Concat("[", string.Join(',', new[] { 20, 21, 22, 23, 31, 32, 41, 42, 51, 52, 71 }.Select(quest =>
            $$"""{"quest":{{quest}},"waves":[{"enemy":[{"eneid":9}]}]{{(quest == 21 ? ",\"drama\":\"one\"" : "")}}}""")), "]")),
        ("play/drama/one", """{"charaList":["艾倫,7015,0"],"opening":["艾倫,7015,出發！,L,0"]}"""),
        ("play/newcomer", """
            {"tutorial":257,"stones":50,"tutorial_quest":20,"first_quest":21,"cards":[{"cid":7015,"lv":5},{"cid":101},{"cid":102},{"cid":103}],
             "items":[{"type":4,"id":10,"val":5000}],"places":[{"areaId":1,"placeId":1}],"tutorial_draw":[101],"tutorial_reward":[{"type":5,"val":50}]}
            """),
        ("play/levels", $$"""{"cost":75,"food_exp":[1,1,1,1,1],"curves":[[{{string.Join(',', Enumerable.Range(1, 99).Select(level => level * 100))}}]]}"""),
        ("play/people", """[{"uid":900,"name":"琥珀","card":{"cid":101,"lv":20}},{"uid":901,"name":"北風","card":{"cid":102}}]"""),
        ("play/lotteries", """[{"id":1,"offers":[{"price":5}],"chances":[{"rarity":3,"weight":1}]}]"""),
        ("play/shop", """[{"goods_id":1,"price":1,"limit":2,"item_list":[{"type":4,"id":1}]}]"""),
        ("repeatmissionlist", """{"repeatmissionlist":[{"id":1,"type":0,"max_num":1}]}"""),
        ("play/banners", "[]"),
        ("play/login_bonus", """{"sheet":[[{"type":4,"id":10,"val":1000}],[{"type":4,"id":1}]]}"""),
        ("play/texts/tips", """{"tips":[]}"""),
        ("play/texts/story", """{"story":[]}"""),
        ("play/texts/BGMTable", """{"table":[]}"""),
    ];

    /// <summary>A server with the sample world instead, on a clock that stands still: rules that turn on a day or a second must not meet the machine's.</summary>
    public static GameServer StartSample(string folder, string account, bool hasStore = true) => GameServer.Start(new()
    {
        DataFolder = folder, BundleFolder = Bundles, ListsHashes = false, HasPracticeStore = hasStore, Prepare = ("device", account),
        Time = new StoppedClock((int)DateTimeOffset.Parse("2027-01-05T12:00+08:00").ToUnixTimeSeconds()),
    });

    /// <param name="tutorial">The step at which players begin.</param>
    public static string Write(string folder, int tutorial = 257)
    {
        // Files of the same name are overwritten, and others in the folder stay, so a clean world
        // needs an empty folder.
        foreach (var (file, json) in Files)
        {
            var path = Path.Combine(folder, file + ".json");
            // Names such as play/drama/one lead into folders that may not exist yet; for those
            // that do, the call changes nothing.
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            // The replacement runs over all files but finds its text in play/newcomer alone. It
            // looks for the exact characters, so a space after the colon in that entry would leave
            // the argument without effect and without an error. With 257 the text stays as it is.
            File.WriteAllText(path, json.Replace("\"tutorial\":257", $"\"tutorial\":{tutorial}"));
        }
        // Handed back so that a caller can write the world and pass its folder on in one
        // expression.
        return folder;
    }
}
