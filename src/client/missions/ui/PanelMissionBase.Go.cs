/*
 * Takes the player from a mission to the place of its quest. OnClickGo lets GoToEvent try the area
 * first and, when that declines, chooses by world: the introduction to V3, the jump to the V4 map,
 * or the ordinary way to a place.
 */
namespace Veylorn;

// The way from a mission to the place where it is played.
public sealed partial class PanelMissionBase
{
    const int RaidArea = 200, NewRaidArea = 210;

    /// <summary>Enters the event whose area this is. False for any other area.</summary>
    public static bool GoToEvent(int areaId, int placeId)
    {
        // Without a cover the comparison with null is false, and the raid areas get their turn.
        if (DataManager.gameinfo.cover?.area_id == areaId)
            daCover.GoCoverArea(placeId);
        else if (areaId == NewRaidArea)
            MapCommonUtil.JumpToNewRaid();
        else if (areaId == RaidArea)
            MapCommonUtil.JumpToRaid();
        else
            return false;
        return true;
    }

    public void OnClickGo(int worldId, int areaId, int placeId, int questId)
    {
        if (GoToEvent(areaId, placeId))
            return;
        // A V3 area that isn't the first one goes on to the last branch.
        if (worldId == daMap.V3_WORLDID && SequenceManager.IsGoFirstVer3Area(areaId))
            _parentPanel.ShowFirstVer3(areaId, placeId, questId);
        else if (worldId == daMap.V4_WORLDID)
            MapCommonUtil.JumpToV4Map(areaId, placeId, goToTown: true, DataManager.quest.findDigest(questId),
                SequenceManager.GetPrefsSequenceMap(0) == 0 ? TransitionType.Clock_Forward_V4 : TransitionType.FadeWait);
        else
        {
            daQuest.SetAutoQuestFileterPlayerPrefs(areaId, placeId);
            SequenceManager.GoToPlace(areaId, placeId, questId);
        }
    }
}
