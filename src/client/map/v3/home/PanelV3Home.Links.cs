/*
 * Sends the player from the home to the place that an icon, a banner or a speech points to. Moves
 * within the map go through _panelV3Map, others through SequenceManager or a helper. OnTouchText
 * takes the first arm that fits, so the order of the arms decides when both the category and the
 * link match one.
 */
using static Veylorn.PanelV3Map;
using static Veylorn.VignetteData;

namespace Veylorn;

// Where the home's icons, banners and speeches lead.
public sealed partial class PanelV3Home
{
    void SelectRaidBoss() => _panelV3Map.ChangeSequence(SequenceType.Raid, 0);
    void CallOpenMission(daMission.EventMissionId tabId) => _panelV3Map.CallOpenMission(tabId);

    void OnSelectJumpToV4Map()
    {
        Sfx.Play("SE_FIX");
        MapCommonUtil.JumpToHome(MapCommonUtil.HomeType.Home_V4, resetQuestData: true, TransitionType.Cloud_Fade);
    }

    void OnClickMapIcon(int areaId)
    {
        Sfx.Play("SE_FIX");
        // The open sea skips the area's map and goes straight to a town.
        if (areaId == OPEN_SEA_AREA_ID)
            GoToTown(areaId, OPEN_SEA_PLACE_ID);
        else
            _panelV3Map.ChangeSequence(areaId == EVENT_AREA_ID ? SequenceType.EventArea : SequenceType.Area, areaId);
    }

    void OnTouchText(VignetteData data)
    {
        // Change holds this flag while one vignette gives way to another, and a tap is dropped
        // until that has finished.
        if (_isChanging)
            return;
        Sfx.Play("SE_VIGNETTE_LINK");
        switch (data.v_category, data.link)
        {
            // A story whose hero has no last main quest falls to the next arm, which does nothing
            // beyond the sound.
            case (Category.story, _) when DataManager.quest.GetLastMainQuest(data.hero) is { } quest:
                daQuest.SetActiveQuestTabPrefs(0);
                LocalSettings.Set(MainQuestFilter._playerPrefsMainQuestFilter, data.hero);
                LocalSettings.Save();
                GoToTown(quest.area_id, quest.place_id);
                break;
            case (Category.story or Category.favorite, _):
                break;
            case (Category.totalwar, _):
                SequenceManager.ChangeSequence(SequenceManager.ChangePattern.TotalWar);
                break;
            case (Category.cover or Category.mopup, _):
                daCover.GoCoverArea(-1);
                break;
            case (Category.explorer, _):
                SequenceManager.ChangeSequence("SearchMaterial", TransitionType.FadeWait);
                break;
            case (Category.speedrun, _) when UtilSpeedrun.IsOpenSpeedrunTown():
                UtilSpeedrun.GoSpeedrunTown();
                break;
            case (Category.speedrun, _):
                SequenceManager.SetErrorWindow(null, "活動已結束", "OK");
                break;
            case (Category.new_raid, _):
                _panelV3Map.ChangeSequence(SequenceType.NewRaid, 0);
                break;
            // Stands above the raid arm, so a raid speech with this link goes to the event area,
            // while a new_raid speech has already been taken by the arm before.
            case (_, "quarn:GoSPQuest"):
                _panelV3Map.ChangeSequence(SequenceType.EventArea, EVENT_PLACE_ID);
                break;
            case (Category.raid, _):
                SelectRaidBoss();
                break;
            case (_, "quarn:GoCasino"):
                GoToTown(CASINO_AREA_ID, CASINO_PLACE_ID);
                break;
            default:
                VignetteLinks.Follow(data, Object);
                break;
        }
    }

    void GoToTown(int areaId, int townId)
    {
        // ChangeSequence gets the town alone, so the area is stored first.
        DataManager.clientData.lastAreaID = areaId;
        _panelV3Map.ChangeSequence(SequenceType.Town, townId);
    }
}
