/*
 * Builds one list of folder and name pairs from two sources: the rows written here, and the Served
 * text of those rules in ArtBook.Pictures that have one. Both go the same way: the names are split
 * at white space, Spread turns each range in braces into single names, and repeated pairs are
 * dropped. The list is made once, while static fields are filled in written order, so Rows must
 * stay above Pictures.
 */
namespace Veylorn.Art;

/// <summary>
/// The pictures that the game asks for by fixed names, by their bundle folder: those that painters say they serve, and the
/// ones below, which several features share. What follows from the world's tables
/// (characters, quests, items) is not here. "{1-3}" stands for each number, as wide as the first one is written.
/// </summary>
public static class Shelf
{
    /// <summary>
    /// A line break parts two names just as a space does. Where numbers grow from one digit to two,
    /// the range is written in two pieces: "tut_pic_three_0{1-9}" and "tut_pic_three_{10-13}" give
    /// 01 to 13, while "0{1-13}" would end in 010 to 013.
    /// </summary>
    static readonly (string Folder, string Names)[] Rows =
    [
        ("Town", """
            QI_000000 QI_003000 QI_007000 QI_007100 QI_008000 QI_009000 QI_010000 QI_011000 QI_012000 QI_012010 QI_013000 QI_Main00000{1-9} QI_Main004001 QI_main01 QI_chain01 QI_Gaiden01
            QI_character QI_challenge01 QI_free01 QI_gentei01 QI_event01 QI_kikan QI_sp_quest QI_SecretQuest QI_legend001 QI_PastStory01 QI_GrandSaga01 QI_MiraEpisode01 QI_Anniversary01
            QI_speedrun0{2-3} QI_UniverseQuest QI_UniverseQuest03 QI_VeylornTower_Default QI_VeylornTower_Ex Town_BattleMap000{0-5}
            TownBG_{1-12} TownBG_269 TownBG_534 TownBG_300{0-1} TownBG_6001 TownBG_6009
            """),
        ("Map", "AreaMap_0{1-6}"),
        ("Uzu", "QI_Uzu_Default QI_Uzu_chara_Default"),
        ("Event_BG", "EventBG_{1-12} EventBG_16 EventBG_27 EventBG_{29-31} EventBG_65 EventBG_311 EventBG_515 EventBG_534 EventBG_600{2-6} EventBG_6011"),
        ("Banner", "banner_uzu banner_LoginBonus01"),
        ("Portal", """
            Portal_ButtonBase_0{1-3} Portal_Icon_Favorite_00 Portal_Text_Anniversary_00 Portal_Text_Collabo_00 Portal_Text_Daily_00 Portal_Text_Event_00 Portal_Text_Favorite_00 Portal_Text_GrandSaga_00
            Portal_Text_Legend_00 Portal_Text_Mopup_00 Portal_Text_NewRaid_00 Portal_Text_PastStory_00 Portal_Text_Raid_00 Portal_Text_SideStory_00 Portal_Text_Sortie_00 Portal_Text_Totalwar_00
            Portal_Text_Touha_00 Portal_Text_Trade_00 Portal_Text_Weekly_00
            """),
        ("Home", "HomeIcon_00{01-21} GachaIcon_00{01-21}"),
        ("HomeSelect", "HomeMAP_base_L11 HomeMAP_{11-16} Main_WorldMap01 Main_V4WorldMap01 Home_BannerPic_0{1-6} Home_Minimap_0{1-6}"),
        ("Party", "Party_Rune_A{1-5}_0{1-2} Party_Rune_B{1-5}_0{1-2} Party_Rune_C{1-5}_0{1-2} Party_Rune_D{1-5}_0{1-2} Party_Rune_E{1-5}_0{1-2}"),
        ("Honor", "Honor_RankIcon_01"),
        ("Item", "Main_Icon01_20{01-13}_0{1-2} Main_Icon01_RandomBox Main_Icon01_Phrase_0{1-2} Main_Icon01_Plate_0{1-2}"),
        ("MedalHunt", "Item_MedalHunt_0{1-5}_0{1-2} MedalHuntShop_HowTo"),
        ("Common", "Reward_gui_dear_heart_0{1-4} Main_Icon13_graduate EXPup_Info0{1-3}_ver3 OwnHelper_01"),
        ("Blacksmith", "create_quest_button_area_normal create_quest_button_chara_normal create_quest_button_time_normal"),
        ("HeroSystem", "HeroSystem_Symbol"),
        ("MaterialSearch", "SearchMaterialBG02 search_area_icon_0{0-3} search_area_EventBG_blank search_EventBG_thum_27 search_EventBG_thum_{29-31} search_EventBG_thum_65"),
        ("DramaItem", """
            Teacher_MenuBar0{1-3}_ver2 Teacher_Pic0{1-4} Teacher_FriendWindow01 Teacher_RoyalPlan01 Teacher_Skin01 Tutorial_Tower_Help_01_0{1-4} tut_pic_three_0{1-9} tut_pic_three_{10-13}
            tut_pic_Denju01 tut_pic_Denju03 tut_pic_Denju{11-12} tut_pic_Kizuna0{1-2} tut_pic_Uzu0{1-3} tut_pic_tower01 tut_pic_MiraEpisode01
            """),
        ("Tutorial", "Tutorial_00_0{1-5} Tutorial_A1_01 main_tut_BG_01 main_tut_WholeMap_0{1-2} main_tut_pic_0{1-2} tut_gacha_01"),
        ("Biographies", "Tutorial_Biographies_Help_01_0{1-4}"),
        ("NewRaid", "Tutorial_NewRaid_00_0{1-5}"),
        ("Headquarters", "Tutorial_Headquarters_Help_01_0{1-9} Tutorial_Headquarters_Help_01_10"),
        ("Sortie", "Tutorial_Sortie_Help_02_0{1-4}"),
        ("Trimmed_Whole", "cha_2d_whole_csn_dealer cha_2d_whole_p_csn_dealer cha_2d_whole_Tofla_EX cha_2d_whole_00108"),
        ("Trimmed_WholeLong", "cha_2d_wholeLong_SearchMaterial cha_2d_wholeLong_00238 cha_2d_wholeLong_00322 cha_2d_wholeLong_09201 cha_2d_wholeLong_13210 cha_2d_wholeLong_80592 cha_2d_whole_2_01"),
    ];

    /// <summary>
    /// OfType drops the nulls that come from rules without Served. Served must read as folder,
    /// colon, names, since parts 0 and 1 of the split are both taken. Distinct compares folder and
    /// name together, so one name may stand in two folders.
    /// </summary>
    public static IReadOnlyList<(string Folder, string Name)> Pictures { get; } =
    [
        .. Rows.Concat(ArtBook.Pictures.Select(rule => rule.Served?.Split(':')).OfType<string[]>().Select(served => (Folder: served[0], Names: served[1])))
            .SelectMany(row => row.Names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).SelectMany(Spread).Select(name => (row.Folder, name))).Distinct(),
    ];

    /// <summary>
    /// Expands the first range and calls itself on the text after it, so ranges multiply:
    /// "Party_Rune_A{1-5}_0{1-2}" gives ten names, beginning with A1_01, A1_02 and A2_01.
    /// </summary>
    static IEnumerable<string> Spread(string name)
    {
        var open = name.IndexOf('{');
        // This ends the recursion. The text after a last brace may be empty, and it must still
        // come back as one name, or the numbers before it would yield nothing.
        if (open < 0)
            return [name];
        var close = name.IndexOf('}');
        var range = name[(open + 1)..close].Split('-');
        // Both ends belong to the range, hence the + 1. The width of the first number is a
        // minimum: "{01-21}" gives 01 to 21, and "{1-12}" gives 1 to 12 without zeros. The second
        // number must not be the lower one.
        return from number in Enumerable.Range(int.Parse(range[0]), int.Parse(range[1]) - int.Parse(range[0]) + 1)
               from rest in Spread(name[(close + 1)..])
               select name[..open] + number.ToString("D" + range[0].Length) + rest;
    }
}
