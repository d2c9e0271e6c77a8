/*
 * Writes packed table files into the documents folder, runs the accessor's MasterLoad delegates on
 * them and checks what reaches the stores. Keep sets the versions and writes the files, and Load
 * runs one delegate and returns its two codes as text. The tests for empty and refused tables
 * first load the full answer, so that they can tell cleared rows from kept ones.
 */
using System.IO.Compression;
using System.Reflection;
using System.Text;

namespace Veylorn.Tests;

/// <summary>Every table of the game, read from this device.</summary>
public sealed class MasterTableTests : CallTest
{
    /// <summary>
    /// Must stand above Sound: static fields are set in the order of the text, and Sound would
    /// otherwise read a null array.
    /// </summary>
    static readonly string[] Lists =
    [
        "charainfo", "motionlist", "weaponlist", "skilllist", "episodeinfo", "v3_episodeinfo", "v4_episodeinfo", "area", "place", "place_bg", "world", "chara_place",
        "itemlist", "booklist", "missionlist", "repeatmissionlist", "battle_bg", "supporterskill", "denju", "homelist", "subjugation_expedition_info",
        "explorer_info", "explorer_location", "weapon_compose_event", "place_event_bg", "quest_route", "enemy_info", "quest_tree",
        "vignette", "vignette_motion", "sp_drama_list", "event_area_info", "quest_event", "event_badge", "casino_race", "cover_info", "uzu", "stage", "tower",
        "veylorn_power", "veylorn_power_level", "sortie_info", "open_sea_info", "speed_run_info", "sound_ex_data", "head_quarter_saying_info",
        "head_quarter_dialogue_info", "beloved_item_info", "head_quarters_motion_info", "event_portal", "medal_data", "buff", "missions", "rune_info",
        "passive_info", "extra_ability_info", "denju_limit_break_info", "v4_quest_route", "v4_event_badge", "sympathy_skill_info", "head_quarters_prefab",
        "interior", "interior_group", "interior_shop", "group_expansion", "random_drop_box", "crossworld_ability_info", "destiny_shop",
    ];

    /// <summary>One answer with the keys of all tables.</summary>
    static readonly string Sound = """{"res":0,"questdigest":[[]],"bossinfo":{"bosspattern":[{}],"bossskill":[{}]},"teacher_disciple":{},"info_list":{},"weapon_compose":{},"gacha_info":{},"info":{}"""
        + string.Concat(Lists.Select(list => $$""","{{list}}":[{"id":1,"type":2}]""")) + "}";

    /// <summary>
    /// Fields are picked by their delegate type, so a new table joins the tests without being named
    /// here, and only the four names below are left out.
    /// </summary>
    static readonly FieldInfo[] Loads = [.. typeof(DataAccessor).GetFields().Where(field =>
        field.FieldType == typeof(MasterLoad) && field.Name is not ("getMasterData" or "getMasterQuestDataFinalize" or "getConstConfig" or "getMasterFileList2"))];

    /// <summary>Puts the answer on the device as every table's first version.</summary>
    void Keep(string answer)
    {
        var version = DataManager.gameinfo.version = new();
        foreach (var table in typeof(VersionInfo).GetFields())
        {
            // The field's name is also the file's name, so each version has its own file, as
            // booklist has booklist.data5.
            table.SetValue(version, 1);
            using var file = File.Create(Path.Combine(FileLoader.DocumentsPath, table.Name + ".data5"));
            // These six bytes go in unpacked, and the gzip stream starts right behind them.
            file.Write([0, 0, 1, 0, 0, 0]);
            // Locals with using are disposed in reverse order, so the gzip stream writes its last
            // block while the file is still open.
            using var packed = new GZipStream(file, CompressionLevel.Fastest);
            packed.Write(Encoding.UTF8.GetBytes(answer));
        }
    }

    /// <summary>The codes of the two callbacks; the second one stays away when the first tells of a failure.</summary>
    string Load(FieldInfo load)
    {
        DP_RESULT? started = null, filled = null;
        Task? worker = null;
        ((MasterLoad)load.GetValue(DataManager.accessor)!)((result, fill) => (started, worker) = (result, fill), result => filled = result);
        // The first callback may hand over a task that fills the store. The wait lasts until that
        // task is done, or ends with the first callback if there is none. The second callback is
        // not waited for, as it may stay away.
        WaitUntil(() => started is not null && worker is null or { IsCompleted: true });
        // A missing code prints as nothing: a full load gives "0 0", and one that stops at the
        // first callback gives "-5 " with its space.
        return $"{(int?)started} {(int?)filled}";
    }

    [Fact]
    public void Every_table_fills_its_store()
    {
        Keep(Sound);
        // Assert.All passes on an empty array, so the count makes sure that the reflection found
        // its fields. It has to change when a table is added.
        Assert.Equal(68, Loads.Length);
        Assert.All(Loads, load => Assert.Equal("0 0", Load(load)));
        Assert.Empty(Errors);
    }

    /// <summary>Some events never come back, and their tables stay empty.</summary>
    [Theory]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("[null]")]
    public void A_server_may_have_nothing_for_a_table(string nothing)
    {
        Keep(Sound);
        foreach (var load in Loads)
            Load(load);
        // Shows that a row was there before, so that the empty store further down means it was
        // cleared and not just never filled.
        Assert.Single(DataManager.sortie.infos!);

        // The five parts are objects in Sound and get the value under test along with the lists.
        // The three ground tables are kept out of this and have an empty list in each case, so
        // "[null]" gives "area":[null] but "world":[].
        string[] parts = ["teacher_disciple", "info_list", "weapon_compose", "gacha_info", "info"], ground = ["place_bg", "world", "chara_place"];
        Keep("""{"res":0,"questdigest":[],"bossinfo":{},"place_bg":[],"world":[],"chara_place":[]"""
            + string.Concat(Lists.Except(ground).Concat(parts).Select(key => $",\"{key}\":{nothing}")) + "}");
        Assert.All(Loads, load => Assert.Equal("0 0", Load(load)));
        Assert.Empty(DataManager.sortie.infos!);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The first answer lacks the keys altogether; the second has three of them with the wrong kind
    /// of value, such as a number for a list.
    /// </summary>
    [Theory]
    [InlineData("""{"res":0}""")]
    [InlineData("""{"res":0,"charainfo":{},"booklist":7,"bossinfo":[]}""")]
    public void A_table_without_its_rows_is_refused_and_not_kept(string answer)
    {
        Keep(Sound);
        foreach (var load in Loads)
            Load(load);
        // The reference is kept, not a copy, so that Assert.Same would also notice a new list with
        // equal rows.
        var books = DataManager.booklist.booklist;

        Keep(answer);
        foreach (var load in Loads)
        {
            // Cleared for each table, since Assert.Single below must count the message of this
            // load alone.
            Errors.Clear();
            // The quests still take what else the answer has for them.
            Assert.Equal(load.Name == "getMasterQuestData" ? "0 -5" : "-5 ", Load(load));
            Assert.Contains("異常です", Assert.Single(Errors));
        }
        Assert.Same(books, DataManager.booklist.booklist);
        Assert.False(File.Exists(Path.Combine(FileLoader.DocumentsPath, "booklist.data5")));
        Assert.Equal(0, DataManager.GetLocalMasterVersion("booklist"));
    }
}
