using static Veylorn.daTower;
using static Veylorn.DP_RESULT;
using static Veylorn.PanelRecoverSelect;
using static Veylorn.TowerMessage;

namespace Veylorn;

// Into a floor: opening a closed tower, tickets, the start and the retreat. The clock is asked again after every question.
public sealed partial class PanelTower
{
    const int Key = (int)ItemCode.TOWER_KEY;
    const string Stone = daItem.StoneName;

    PanelRecoverSelect? _panelRecoverSelect;

    static TowerConstInfo Rules => Store.info ?? new();

    bool IsSeasonCurrent => Store.GetTowerMasterNow()?.tower_id == _towerMaster.tower_id;
    bool NeedsTicket => _towerType == TowerType.Normal && Progress.GetStatus(_towerType) != TowerPlayerInfo.PlayStatus.Continued;
    bool LacksTicket => NeedsTicket && Player.tower_ticket < TowerConstInfo.GetChallengeTicketNum();

    void CallChallenge() => WhenOpen(() => CreateFloor().BringIn(Progress, skip: false));

    /// <summary>A closed tower is offered for a key, or for stones to those who have none.</summary>
    void WhenOpen(Action execAction)
    {
        if (!CheckSeason(DialogMode.Normal))
            return;
        if (Store.IsOpen())
            execAction();
        else
            UseTowerOpenItem(Player.GetItemNum(Key) >= Rules.GetTowerOpenUseKeyNum() ? OpenTowerItem.Use_TowerKey : OpenTowerItem.Use_Stone, execAction);
    }

    void UseTowerOpenItem(OpenTowerItem item, Action execAction)
    {
        var isKey = item == OpenTowerItem.Use_TowerKey;
        var mode = isKey ? DialogMode.OpenUseKey : DialogMode.OpenUseStone;
        Ask(isKey ? PanelV3QuickInfo.GetItemUseText(Key, Rules.GetTowerOpenUseKeyNum()) : GetStoneUseText(ItemUseType.Tower), Agreed, "使用", "放棄");
        if (!isKey)
            _commonDialog?.SetASCTButtonDefaultCallback();

        void Agreed()
        {
            if (!isKey && Player.soulStone < Rules.GetTowerOpenUseStoneNum())
                CreateCheckBuyStone();
            else if (IsSeasonCurrent && !_towerMaster.IsEnable(Now + Rules.GetItemUseTowerOpenSec()))
                OpenTowerWarning(OpenTower);
            else
                OpenTower();
        }

        void OpenTower()
        {
            if (CheckSeason(mode))
                Request(answer => DataManager.accessor.OpenTower(answer, _towerMaster.tower_id, UseType(isKey), Key), Opened);
        }

        void Opened(DP_RESULT result)
        {
            if (result == OK)
            {
                UpdateOpenTowerDisp();
                execAction();
            }
            else if (result is ERR_TOWER_NOT_USE_TOWER_KEY or ERR_TOWER_UNKNOWN_USE_TOWER_OPEN_ITEM)
                ShowError(GetTowerOpenByItemError(isKey ? DataManager.item.GetName(Key) : Stone), () => Reload(TransitionType.FadeWait));
            else
                ShowError(result);
        }
    }

    void CreateCheckBuyStone() => Ask($"{Stone}不足。\n需要購入。\n{Stone}嗎？", CreateStoneStore);
    void OpenTowerWarning(Action agreed) => Ask(GetTowerOpenTimeAttention(_towerMaster.end - Now), agreed, "是", "否");

    void SelectChallengeStart()
    {
        if (!CheckOpen(DialogMode.Normal))
            return;
        if (LacksTicket)
            CreateTicketRecoverSelect();
        else if (NeedsTicket)
            CheckUseTowerTicket();
        else
            SelectTower();
    }

    void CheckUseTowerTicket() => Tell(GetUseTicket(), SelectTower);

    void SelectTower()
    {
        MapTextureManager.SetSelectedQuestIcon(_mapTexManager?.GetTowerIconTexture(GetDefaultIcon(_towerType)));
        _owner.Send("SelectTower", _towerMaster.tower_id);
    }

    void CreateTicketRecoverSelect()
    {
        if (!_panelRecoverSelect)
            _panelRecoverSelect = PanelRecoverSelect.Create(_nullCommonDialog);
        _panelRecoverSelect?.Initialize(Object);
        _panelRecoverSelect?.BringIn(ItemUseType.TowerTicket, Rules.GetTicketRecoverUseStoneNum(), null);
    }

    /// <summary>The recovery window's choice. The player is warned if what is bought would outlast its use.</summary>
    void CheckOverTimeRecoverTicket(RecoverTowerTicketItem item)
    {
        if (!CheckOpen(DialogMode.RecoverTicket))
            return;
        var (isKey, limit) = (item == RecoverTowerTicketItem.Use_TowerKey, Now + Rules.GetChallengeAssumedTimeSec());
        if (!_towerMaster.IsEnable(limit) || !Store.IsOpen(limit))
            Ask(GetRecoverTicketTimeAttention(Store.GetOpenEndTime(_towerMaster) - Now), RecoverTowerTicket);
        else if (isKey && Now + Rules.GetItemUseTowerOpenSec() >= _towerMaster.end)
            Ask(GetRecoverTicketAndOpenTimeAttention(_towerMaster.end - Now), RecoverTowerTicket);
        else
            RecoverTowerTicket();

        void RecoverTowerTicket()
        {
            if (!CheckOpen(DialogMode.RecoverTicket))
                return;
            if (!isKey && Player.soulStone < Rules.GetTicketRecoverUseStoneNum())
                Ask($"{Stone}不足。\n{Stone}確定購買嗎？", CreateStoneStore);
            else
                Act(answer => DataManager.accessor.RecoverTowerTicket(answer, _towerMaster.tower_id, UseType(isKey), Key), () =>
                {
                    UpdateOpenTowerDisp();
                    Tell(GetRecoverTicket());
                });
        }
    }

    void SelectChallengeRetire()
    {
        if (CheckOpen(DialogMode.Normal) && Progress.GetQuest(_towerType) != 0)
            CheckReallyRetireFloor(RetireFloor);
    }

    void CheckReallyRetireFloor(Action agreed) => Ask(GetCheckRetireFloor(), agreed);

    void RetireFloor() => Act(answer => DataManager.accessor.RetireTowerFloor(answer, _towerMaster.tower_id, _towerType), () =>
    {
        NotePosition();
        CreateRetireFloorDialog();
    });

    void CreateRetireFloorDialog() => Tell(GetRetireFloor(), () =>
    {
        _floor?.CloseFloor();
        _challengeList.UpdateStatus();
    });

    static ITEMUSE_TYPE UseType(bool isKey) => isKey ? ITEMUSE_TYPE.USE_ITEM : ITEMUSE_TYPE.USE_STONE;

    /// <summary>Whether the shown season still runs; if not, the player is told and taken to the new one.</summary>
    bool CheckSeason(DialogMode mode)
    {
        if (IsSeasonCurrent)
            return true;
        CreateSeazonEndDialog(mode);
        return false;
    }

    bool CheckOpen(DialogMode mode)
    {
        if (!CheckSeason(mode))
            return false;
        if (Store.IsOpen())
            return true;
        CreateContentsEndDialog(mode);
        return false;
    }

    void CreateSeazonEndDialog(DialogMode mode) => Tell(GetChangeTower(mode), () => Reload(TransitionType.Tower_Enter));
    void CreateContentsEndDialog(DialogMode mode) => Tell(GetCloseTower(mode), () => Reload(TransitionType.FadeWait));

    void Request(Action<Action<DP_RESULT>> send, Action<DP_RESULT> answered)
    {
        SetTouchFilter(true);
        MapCommonUtil.Request(send, result =>
        {
            if (this.IsDestroyedWithAssert())
                return;
            SetTouchFilter(false);
            answered(result);
        });
    }

    void Act(Action<Action<DP_RESULT>> send, Action done) => Request(send, result =>
    {
        if (result == OK)
            done();
        else if (result == ERR_TOWER_UNKNOWN_USE_ADD_TICKET_ITEM && IsStateWait())
            ShowError(GetTowerSomeError(), null);
        else
            ShowError(result);
    });

    void ShowError(DP_RESULT result)
    {
        if (result == ERR_TOWER_END)
            ShowError(GetChangeTowerReturnTop(), () => Reload(TransitionType.FadeWait));
        else
            ShowError(result == ERR_TOWER_NOT_FOUND_TOWER_DATA ? GetNoTowerNow() : GetTowerSomeErrorGoHome(), ExitTower);
    }

    static void ShowError(string message, Action? read) => SequenceManager.SetErrorWindow(_ => read?.Invoke(), message, "OK");
}
