/*
 * Takes the player from a chosen quest to the list of helpers. The Select methods check whether
 * the choice can still be played and then change to the HelperSelect step, with a quest id or with
 * -1 when the choice is held in its mode's own data. InitHelperSelect(int) finds out from that
 * shared data which mode is meant, sets up the screen for it and starts the music. A selection
 * that is left behind in one mode can therefore win over a later one.
 */
namespace Veylorn;

// The way from a chosen quest of any mode into the helper selection.
public sealed partial class PanelV3Map
{
    const string UzuGone = "深淵之渦似乎消失了…";

    public void SelectQuest(int quest_id) => ChangeSequence(SequenceType.HelperSelect, quest_id);
    public void SelectRaid(int quest_id) => SelectQuest(quest_id);
    /// <summary>
    /// The raid is given here, so the search through the modes is skipped, and music and Client
    /// state are left as they are.
    /// </summary>
    public void InitHelperSelect(RaidInfo raid) => CreateHelperSelect().Initialize(this, raid, 0);

    public void SelectUzu()
    {
        // The selection may be older than the schedule, so it is checked against the server's time
        // before a helper is chosen.
        if (DataManager.Uzu.selectedInfo is { } chosen && IsUzuThere(chosen._uzuId, chosen._scheduleId))
            SelectQuest(-1);
        else
            _commonDialog.Tell(UzuGone, () =>
            {
                Client.BeginJourney();
                SequenceManager.ChangeSequence("UzuHome", TransitionType.FadeWait);
            });
    }

    public void SelectTower(int towerId)
    {
        const PresentCommonUtil.CheckBoxSizeType check = PresentCommonUtil.CheckBoxSizeType.Before_TowerQuest;
        // Too many cards stop the player here. With no tower panel the comparison is false and the
        // selection goes on.
        if (_panelTower?.IsOverCardNum() == true)
            return;
        // The present box warning is shown by the tower's panel, so without that panel the check
        // is passed over.
        if (!_panelTower || !PresentCommonUtil.IsCloseToBoxSizeLimit(check))
            SelectQuest(-1);
        else
            _panelTower.CheckPresentBoxRecommend(check, goesOn =>
            {
                if (goesOn)
                    SelectQuest(-1);
            });
    }

    /// <summary>
    /// False as well when the vortex or its schedule is unknown, since the null chain does not
    /// equal true.
    /// </summary>
    internal static bool IsUzuThere(int uzuId, int scheduleId) =>
        DataManager.Uzu.GetUzuMaster(uzuId)?.GetMasterSchedule(scheduleId)?.IsScheduling(DataManager.getServerTime()) == true;

    /// <summary>
    /// Gives the same screen at each call until DestroyStepPanels clears the field.
    /// </summary>
    PanelV3HelperSelect CreateHelperSelect() => _panelV3HelperSelect ??= Resources.Instantiate<PanelV3HelperSelect>(PanelV3HelperSelect.TemplatePath, _nullHelperSelect)!;

    void InitHelperSelect(int quest_id)
    {
        // All three records of the last choice are cleared next, and a branch then restores the
        // one that fits, so no choice of another mode stays behind.
        var (difficulty, war) = (daQuest.GetMainQuestDifficultyPrefs(), DataManager.totalwar);
        (Client.lastQuestID, Client.lastPlayedRaidInfo, Client.lastTotalWarTargetInfo) = (-1, null, null);
        var isTower = false;
        // The order decides when several selections are set: speedrun, quest, raid, total war,
        // vortex, tower. With id -1, no boss, target -1, a vortex selected and lastTownID 1, the
        // vortex is taken.
        if (Client.goSpeedrun >= 1 && DataManager.speedrun.GetSelectedInfo() is { } run)
            CreateHelperSelect().InitializeSpeedrun(this, run, difficulty);
        else if (quest_id >= 1 && DataManager.quest.getDigestProgress(quest_id) is { } quest)
        {
            Client.lastQuestID = quest_id;
            CreateHelperSelect().Initialize(this, quest, difficulty, _root3D);
        }
        else if (DataManager.raid.execCurrent is { } boss)
            CreateHelperSelect().Initialize(this, Client.lastPlayedRaidInfo = boss, difficulty);
        else if (war.clientData.selected_target_id != -1 && war.targetdata?.getTargetInfo(war.clientData.selected_target_id) is { } target)
            CreateHelperSelect().Initialize(this, Client.lastTotalWarTargetInfo = target, difficulty, _root3D);
        else if (DataManager.Uzu is { NowUzuId: > 0, selectedInfo: { } stage } && Client.lastTownID == UZU_PLACE_ID)
            CreateHelperSelect().Initialize(this, stage, difficulty, _root3D);
        else if (DataManager.tower is { NowTowerId: > 0, _selectedInfo: { } floor } && Client.lastAreaID == TOWER_AREA_ID)
        {
            isTower = true;
            CreateHelperSelect().Initialize(this, floor, difficulty, _root3D);
        }
        else
        {
            // Returns before the music below, as FallBackHome has already set up the home or is
            // leaving the scene.
            DebugUtils.LogError($"Nothing is chosen for which a helper could be wanted (quest {quest_id}).");
            FallBackHome();
            return;
        }

        // Tower, raid and event have music of their own, other quests that of their town. In the
        // vortex and the universe quest area the current music plays on.
        if (isTower)
            DataManager.tower.PlayTowerBgm();
        else if (Client.isRaidArea || Client.isNewRaidArea)
            Client.PlayCollaboBGM(RAID_AREA_ID, RAID_PLACE_ID);
        else if (Client.isEventArea)
            Client.PlayCollaboBGM(Client.GetLastEventAreaID(), EVENT_PLACE_ID);
        else if (!Client.IsUzuArea() && !Client.IsUniverseQuestArea())
            Client.PlayCollaboBGM(Client.lastAreaID, Client.lastTownID);
        _panelMapCommon?.CloseWindow();
    }
}
