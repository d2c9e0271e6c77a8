/*
 * Prepares the raid, vortex and tower steps, each of which has to ask the server or its schedule
 * before anything can be shown. The raid is just checked here and then opens in a scene of its
 * own, while vortex and tower get a panel in this one. When a check fails, the player is moved to
 * a home or the last place and told why, except for a vortex that is no longer valid, which leads
 * home without a message.
 */
namespace Veylorn;

// The steps that lead into the raid, the vortex and the tower.
public sealed partial class PanelV3Map
{
    PanelUzu? _panelUzu;
    PanelTower? _panelTower;

    /// <summary>
    /// The time before the opening counts as open, and missing raid data as closed. InitRaid and
    /// ExecRaid share this test.
    /// </summary>
    static bool IsRaidOpen => DataManager.gameinfo.raid is { } raid && (raid.isOpen() || raid.isPreOpen());

    public void ShowUzuFinishedDialog() => _commonDialog.Tell(UzuGone, () => SequenceManager.ChangeSequence("Map"));

    void InitRaid()
    {
        if (!IsRaidOpen)
        {
            TellOver();
            return;
        }
        SoundManager.GetBgmPlayer().Play(FieldMusic);
        this.Request(DataManager.accessor.updateRaidInfo, result =>
        {
            // Just this one result means that the raid is over; with any other, an error included,
            // the raid's scene is still loaded.
            if (result == DP_RESULT.ERR_RAID_EVENT_FINISHED)
                TellOver();
            else
                SequenceManager.ChangeSequence("Raid", TransitionType.FadeWait);
        });

        void TellOver()
        {
            // No screen is built for this step, so the transition has to be ended by hand before
            // the dialog can be seen and answered. OnClickBack then leads to the last place.
            SequenceManager.FinishTransition();
            _commonDialog.Tell(RaidOver, OnClickBack);
        }
    }

    void InitUzu(int uzuId)
    {
        // Existing user data means that the vortex has been entered before, so the opening drama
        // is skipped.
        if (DataManager.Uzu.GetUzuUser(uzuId) is not null)
        {
            (Client.lastAreaID, Client.lastTownID) = (UZU_AREA_ID, UZU_PLACE_ID);
            CreateUzu();
            return;
        }
        // The server's callback brings two values but Request passes on one result, so the drama
        // is carried over in this variable.
        daDrama? opening = null;
        this.Request(answer => DataManager.accessor.getUzuOpening((result, drama) =>
        {
            opening = drama;
            answer(result);
        }, uzuId), result =>
        {
            // A success without a drama is treated as a failure, because the event scene would
            // have nothing to play.
            if (result != DP_RESULT.OK || opening is null)
            {
                FallBackHome();
                SequenceManager.SetErrorWindow(null, MapCommonUtil.WithCode("發生錯誤，無法進入深淵之渦。", result), "OK");
                return;
            }
            SeqEvent.SetDramaInfo(opening.dramaID, opening.chapter, false, opening, "Map");
            (Client.lastAreaID, Client.lastTownID) = (UZU_AREA_ID, UZU_PLACE_ID);
            SequenceManager.ChangeSequence("Event", TransitionType.FadeWait);
        });
    }

    void CreateUzu()
    {
        var uzu = DataManager.Uzu;
        // The panel is opened from the map's selection and not from InitUzu's uzuId, which serves
        // the check for user data and the opening.
        var (uzuId, scheduleId, areaId) = (uzu.MapSelectedUzuId, uzu.MapSelectedScheduleId, uzu.MapSelectedAreaId);
        if (!uzu.IsValid(uzuId, scheduleId, areaId, DataManager.getServerTime()))
        {
            FallBackHome();
            return;
        }
        (_panelUzu = PanelUzu.Create(_nullUzu)).InitializeSelected(Object, Object);
    }

    void InitTower()
    {
        var tower = DataManager.tower;
        var running = tower.GetTowerMasterByTime(DataManager.getServerTime());
        tower.Play3DBgAnimMode = PanelTower3DBG.AnimMode.None;
        // Who comes from a battle stays in that tower, unless he has finished it and its season is over.
        if (tower.IsTowerBattleBack && (!tower.IsCompleted || running is null || running.tower_id == tower.NowTowerId))
        {
            CreateTower(tower.GetTowerMaster(tower.NowTowerId), isFirst: false);
            return;
        }
        // A player back from battle gets this far when that tower is finished and a different one
        // is running. After tower 5 with tower 6 running, both flags are dropped and tower 6 is
        // entered.
        if (tower.IsTowerBattleBack)
            tower.IsCompleted = tower.IsTowerBattleBack = false;
        // With no tower running the id is 0. A missing player does not equal it, so the server is
        // still asked and its refusal gives the message.
        var towerId = running?.tower_id ?? 0;
        // A player who already belongs to the running tower goes straight in. Otherwise the server
        // has to accept him first, and the panel learns that it is his first visit.
        if (tower.player?.tower_id == towerId)
            CreateTower(running, isFirst: false);
        else
            this.Request(answer => DataManager.accessor.getTowerAccept(answer, towerId), result =>
            {
                if (result == DP_RESULT.OK)
                    CreateTower(running, isFirst: true);
                else
                    LeaveClosedTower(result);
            });
    }

    void CreateTower(TowerMaster? master, bool isFirst)
    {
        Client.lastTownID = -1;
        _panelTower = PanelTower.Create(_nullTower);
        // Without a panel the map goes home, and the null check below skips the setup.
        if (_panelTower is null)
            GoHome(TransitionType.Tower_Exit);
        _panelTower?.Initialize(Object, panelNotify, master, isFirst);
    }

    void LeaveClosedTower(DP_RESULT result)
    {
        // A tower chosen on this map falls back to this map's home, any other to the home that
        // GoHome leads to. The window is set afterwards, so the move does not wait for the
        // player's answer.
        if (Client.goTowerArea == FromThirdMap)
            FallBackHome();
        else
            GoHome(TransitionType.Tower_Exit);
        SequenceManager.SetErrorWindow(null, result switch
        {
            DP_RESULT.ERR_TOWER_END => TowerMessage.GetChangeTowerReturnHome(),
            DP_RESULT.ERR_TOWER_NOT_FOUND_TOWER_DATA => TowerMessage.GetNoTowerNow(),
            _ => MapCommonUtil.WithCode($"發生錯誤。無法進入{daTower.TowerName}。", result),
        }, "OK");
    }
}
