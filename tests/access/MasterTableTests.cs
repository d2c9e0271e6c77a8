using System.Reflection;
using Veylorn;

namespace Veylorn.Tests;

public class MasterTableTests : NetTest
{
    /// <summary>Every key of every table, with one row of nothing but defaults.</summary>
    const string AllTables = """
        {"res":0,"questdigest":[[]],"bossinfo":{"bosspattern":[{}],"bossskill":[{}]},"teacher_disciple":{},"info_list":{},"gacha_info":{},"info":{},
        """;

    static readonly string[] Lists =
    [
        "charainfo", "motionlist", "weaponlist", "skilllist", "episodeinfo", "v3_episodeinfo", "v4_episodeinfo", "area", "place", "place_bg", "world", "chara_place",
        "itemlist", "booklist", "missionlist", "repeatmissionlist", "battle_bg", "supporterskill", "denju", "homelist", "subjugation_expedition_info",
        "explorer_info", "explorer_location", "weapon_compose", "weapon_compose_event", "place_event_bg", "quest_route", "enemy_info", "quest_tree",
        "vignette", "vignette_motion", "sp_drama_list", "event_area_info", "quest_event", "event_badge", "casino_race", "cover_info", "uzu", "stage", "tower",
        "veylorn_power", "veylorn_power_level", "sortie_info", "open_sea_info", "speed_run_info", "sound_ex_data", "head_quarter_saying_info",
        "head_quarter_dialogue_info", "beloved_item_info", "head_quarters_motion_info", "event_portal", "medal_data", "buff", "missions", "rune_info",
        "passive_info", "extra_ability_info", "denju_limit_break_info", "v4_quest_route", "v4_event_badge", "sympathy_skill_info", "head_quarters_prefab",
        "interior", "interior_group", "interior_shop", "group_expansion", "random_drop_box", "crossworld_ability_info", "destiny_shop",
    ];

    static readonly FieldInfo[] Tables =
        [.. typeof(DataAccessor).GetFields().Where(field => field.FieldType == typeof(MasterLoad) && field.Name is not ("getMasterData" or "getMasterQuestDataFinalize" or "getConstConfig" or "getMasterFileList2"))];

    public MasterTableTests() => Script = _ => AllTables + string.Join(',', Lists.Select(list => $"\"{list}\":[{{}}]")) + "}";

    /// <summary>What both callbacks of a load say; the second one may stay away.</summary>
    string Load(FieldInfo table)
    {
        DP_RESULT? started = null, filled = null;
        Task? worker = null;
        ((MasterLoad)table.GetValue(DataManager.accessor)!)((result, fill) => (started, worker) = (result, fill), result => filled = result);
        WaitUntil(() => started is not null && worker is null or { IsCompleted: true });
        return $"{(int)started!} {(int?)filled}";
    }

    [Fact]
    public void Every_table_fills_its_store()
    {
        Assert.Equal(68, Tables.Length);
        foreach (var table in Tables)
            Assert.Equal("0 0", Load(table));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_table_without_its_rows_is_refused_and_not_kept()
    {
        foreach (var table in Tables)
            Load(table);
        Script = _ => """{"res":0}""";
        foreach (var table in Tables)
        {
            Errors.Clear();
            Assert.Equal(table.Name == "getMasterQuestData" ? "0 -5" : "-5 ", Load(table));
            Assert.Contains("情報が異常です", Assert.Single(Errors).Replace("データが", "情報が").Replace("データ(API", "情報が異常です(API"));
        }
        Assert.NotNull(DataManager.booklist.booklist);
        Assert.Empty(Directory.GetFiles(FileLoader.GetDocumentsPath(), "*.data5"));

        Script = _ => """{"res":103}""";
        Assert.Equal("103 ", Load(Tables[0]));
    }
}
