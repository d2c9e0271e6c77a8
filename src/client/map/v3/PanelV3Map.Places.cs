/*
 * Names the areas and places that other methods treat specially, and remembers one town for each
 * area. SaveLastTownID stores the town that ShowTown has opened, and LoadLastTownID gives InitArea
 * the town to start from. The flag isSelectedTown links them: once it is set, the stored town
 * replaces the one taken from the hero played last.
 */
namespace Veylorn;

// The places that have a meaning of their own, and the town that the player chose last in each area.
public sealed partial class PanelV3Map
{
    /// <summary>
    /// Total war and casino lie in the same area, so the area id alone does not tell them apart;
    /// InitTown compares the pair.
    /// </summary>
    public const int TOTALWAR_AREA_ID = 31, TOTALWAR_PLACE_ID = 15, CASINO_AREA_ID = 31, CASINO_PLACE_ID = 14;
    /// <summary>
    /// A place of -1 means that there is no town, which ReturnToLastPlace treats as a return to the
    /// area.
    /// </summary>
    public const int EVENT_AREA_ID = 36, EVENT_PLACE_ID = 1, TOWER_AREA_ID = 37, TOWER_PLACE_ID = -1, OPEN_SEA_AREA_ID = 38, OPEN_SEA_PLACE_ID = 1;
    public const int SPEEDRUN_AREA_ID = 39, SPEEDRUN_PLACE_ID = -1, UZU_AREA_ID = 40, UZU_PLACE_ID = 1, UNIVERSEQUEST_AREA_ID = 41, UNIVERSEQUEST_PLACE_ID = 1;
    public const int RAID_AREA_ID = 200, RAID_PLACE_ID = 0, NEWRAID_AREA_ID = 210, NEWRAID_PLACE_ID = 0;
    public const int COLLABO_AREA_ID = 201, LEGEND_1_AREA_ID = 202, LEGEND_2_AREA_ID = 203, DAILY_AREA_ID = 204, CHALLENGE_AREA_ID = 205, PAST_AREA_ID = 206,
        GRANDSAGA_AREA_ID = 207, FINAEPISODE_AREA_ID = 208, ANNIVERSARY_AREA_ID = 209;
    public const int COLLABO_PLACE_ID = 1, LEGEND_1_PLACE_ID = 1, LEGEND_2_PLACE_ID = 1, DAILY_PLACE_ID = 1, CHALLENGE_PLACE_ID = 1, PAST_PLACE_ID = 1,
        GRANDSAGA_PLACE_ID = 1, FINAEPISODE_PLACE_ID = 1, ANNIVERSARY_PLACE_ID = 1;

    const string _playerPrefsV3LastTownID = "V3LastTownID";

    /// <summary>Until a town has been chosen in this run, it is where the hero who was played last goes on.</summary>
    public static int LoadLastTownID(int areaId)
    {
        var quests = DataManager.quest;
        // The hero's last main quest gives its town directly. AllHeroes names no single hero, so
        // that case goes on to the stored town.
        if (!DataManager.clientData.isSelectedTown && daQuest.GetLastPlayedHeroType(quests.GetHeroList(areaId)) is not PanelNormalTown.AllHeroes and var hero
            && quests.GetLastMainQuest(hero) is { } quest)
            return quest.place_id;
        var usual = areaId switch { 31 => 13, 32 or 35 => 4, 33 => 5, 34 => 3, _ => 0 };
        var stored = LocalSettings.GetInt(TownKey(areaId), usual);
        // A stored town that the area does not have is ignored: in area 33 a stored 9 that does
        // not exist gives 5.
        return DataManager.map.getAreaInfo(areaId)?.isExistPlace(stored) == true ? stored : usual;
    }

    public static void SaveLastTownID(int areaId, int townId)
    {
        LocalSettings.Set(TownKey(areaId), townId);
        LocalSettings.Save();
        // From here on LoadLastTownID goes by the stored towns, in all areas and not just this
        // one.
        DataManager.clientData.isSelectedTown = true;
    }

    /// <summary>
    /// Area 5 gives "V3LastTownID_05" and area 200 "V3LastTownID_200". Another format would lose
    /// the towns already stored.
    /// </summary>
    static string TownKey(int areaId) => $"{_playerPrefsV3LastTownID}_{areaId:D2}";
}
