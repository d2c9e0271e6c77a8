/*
 * Turns character ids and quest kinds into picture names, without loading anything. Ids from 1 on
 * go to CharaPicture, while zero and negative ids pick a row of KindNames by their negated value.
 * A new kind therefore needs its constant and its row at the same position.
 */
namespace Veylorn;

// Which picture stands for which quest or character.
public sealed partial class MapTextureManager
{
    /// <summary>Icons for kinds of quests; ids from 1 on are characters.</summary>
    public const int _iconIdMain = 0, _iconIdFree = -1, _iconIdChain = -2, _iconIdEvent = -3, _iconIdSpQuest = -4,
        _iconIdChallenge = -5, _iconIdSide = -6, _iconIdCasino = -7, _iconIdLimit = -8, _iconIdUzu = -9, _iconIdTower = -10,
        _iconIdSpeedrun = -11, _iconIdSpeedrunLimit = -12, _iconIdLegend = -13, _iconIdSecret = -14, _iconIdPast = -15,
        _iconIdGrandSaga = -16, _iconIdUniverseQuest = -17, _iconIdXwrUniverseQuest = -18, _iconIdMiraEpisode = -19;

    // By the id without its sign.
    static readonly string[] KindNames =
    [
        "QI_main01", "QI_free01", "QI_chain01", "QI_event01", "QI_sp_quest",
        "QI_challenge01", "QI_Gaiden01", "QI_011000", "QI_gentei01", "QI_event01", "QI_VeylornTower_Default",
        "QI_speedrun02", "QI_speedrun03", "QI_legend001", "QI_SecretQuest", "QI_PastStory01",
        "QI_GrandSaga01", "QI_speedrun03", "QI_speedrun03", "QI_MiraEpisode01",
    ];

    public string GetIconTexName(int id, int subId) => GetIconTexNameImpl(id, subId);

    /// <summary>
    /// Id -10 gives the Ex tower with subId 1 and KindNames[10] otherwise. An id past the table's
    /// end, such as -25, falls back to the free quest's icon.
    /// </summary>
    public static string GetIconTexNameImpl(int id, int subId) =>
        id >= 1 ? CharaPicture.Icon(id)
        : id == _iconIdTower && subId == 1 ? "QI_VeylornTower_Ex"
        : KindNames.ElementAtOrDefault(-id) ?? "QI_free01";

    public string GetLongTexName(int id) => CharaPicture.Tanzaku(id);

    /// <summary>
    /// A number from 1 on wins over isBoss: 7 gives "QI_Uzu_chara_00007".
    /// </summary>
    public string GetUzuIconTexName(int id, int no, bool isBoss) =>
        id != _iconIdUzu ? "main_gui_icon_free_01"
        : no >= 1 ? $"QI_Uzu_chara_{no:D5}"
        : isBoss ? "QI_Uzu_chara_Default" : "QI_Uzu_Default";
}
