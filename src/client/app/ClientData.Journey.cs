namespace Veylorn;

// Which marks of a journey belong together. They lie in many fields and stores, and are forgotten and brought back only here.
public sealed partial class ClientData
{
    /// <summary>What the visit to a raid covers.</summary>
    (int Touha, int Speedrun) _beforeRaid;

    /// <summary>
    /// The player sets out for another place: nothing that he chose where he was may follow him, and no map change may lead back there.
    /// The flag of the new place is set afterwards.
    /// </summary>
    public void BeginJourney(int areaId = None, int townId = None)
    {
        ClearDestination();
        ResetQuestData(back: false);
        SelectNewRaidQuestInfo = PlayedNewRaidQuestInfo = null;
        (lastAreaID, lastTownID) = (areaId, townId);
    }

    /// <summary>The player is in a mode that he finds again by its place alone, whether he has just come or returns from another screen.</summary>
    public void Arrive(int areaId, int townId)
    {
        ClearDestination();
        (lastAreaID, lastTownID) = (areaId, townId);
    }

    /// <summary>Forgets whatever was chosen for a battle, in any mode; on the way back the total war still marks its target.</summary>
    public void ResetQuestData(bool back)
    {
        battleType = BattleType.None;
        activeQuestDigest = null;
        lastQuestID = None;
        lastPlayedRaidInfo = null;
        PanelHelperSelect._isHelperSelected = false;
        ApBoostDialog.ApBoostQuest = null;
        SeqMap._selectedQuestId = None;
        SeqParty._targetPartyIdx = None;
        SeqTowerParty._targetPartyIdx = None;
        DataManager.totalwar.clientData.selected_target_id = None;
        DataManager.raid.clearExecCurrent();
        DataManager.Uzu.ClearSelectedUzuInfo();
        DataManager.tower._selectedInfo = null;
        DataManager.speedrun.ClearSelectedInfo();
        if (!back)
            lastTotalWarTargetInfo = null;
    }

    /// <summary>The next map change leads to the map itself.</summary>
    public void ClearDestination()
    {
        goTouhaArea = goEventArea = goTowerArea = goSpeedrun = 0;
        isEventArea = false;
        ResetRaidArea();
        ResetNewRaidArea();
    }

    /// <summary>The flags to the first maps, the tower and the speedrun stay.</summary>
    public void ClearLastAreaData()
    {
        goEventArea = 0;
        isEventArea = false;
        ResetRaidArea();
        ResetNewRaidArea();
        lastAreaID = lastTownID = None;
    }

    /// <summary>A raid can be visited from anywhere, and leads back there. Until then every map change leads to the raid.</summary>
    public void VisitRaid(bool isNew)
    {
        if (goRaidArea < 1 && goNewRaidArea < 1)
            _beforeRaid = (goTouhaArea, goSpeedrun);
        goTouhaArea = goSpeedrun = 0;
        isEventArea = false;
        ResetRaidArea();
        ResetNewRaidArea();
        if (isNew)
            SetNewRaidArea();
        else
            SetRaidArea();
    }

    /// <summary>Without a raid it changes nothing.</summary>
    public void LeaveRaid()
    {
        if (goRaidArea >= 1 || goNewRaidArea >= 1)
            (goTouhaArea, goSpeedrun) = _beforeRaid;
        ResetRaidArea();
        ResetNewRaidArea();
    }

    public void SetTouhaArea() => goTouhaArea = MapGeneration + 1;
    public void SetRaidArea() => goRaidArea = MapGeneration + 1;
    public void SetNewRaidArea() => goNewRaidArea = MapGeneration + 1;
    public void SetTowerArea() => goTowerArea = MapGeneration + 1;
    public void SetSpeedrunArea() => goSpeedrun = MapGeneration + 1;

    public void SetEventArea(int place)
    {
        goEventArea = MapGeneration + 1;
        goEventPlaceID = place;
    }

    public void ResetRaidArea()
    {
        isRaidArea = false;
        goRaidArea = 0;
    }

    public void ResetNewRaidArea()
    {
        isNewRaidArea = false;
        goNewRaidArea = 0;
    }
}
