/*
 * Adds to the shared party scene what normal parties need: the cost and its limit, the remembered
 * party, the tutorial and saving through the accessor. Open picks the first party, OnPartyShown
 * adds up its cost, and OnFrame compares that with the current limit. On the way out ExitSeqParty
 * calls StorePartyIndex, then Save if there are changes, and ShowSaveError if saving fails.
 */
using static Veylorn.CardListItem;

namespace Veylorn;

/// <summary>The scene in which the player forms parties.</summary>
public sealed class SeqParty : SeqPartyBase
{
    const int SupporterTooYoung = 117, SupportersClosed = 118, NoMember = 301, SubjugationOver = 1901, SubjugationDuplicate = 1904;

    /// <summary>The party that the check before a battle wants edited; -1 for none.</summary>
    public static int _targetPartyIdx = -1;

    /// <summary>
    /// Static, so the chosen status display outlives the scene.
    /// </summary>
    static CardStatusType _statusType;

    [Ui] SeqPartyTutorial _partyTutorial;

    int _totalPartyCost, _maxPartyCost;

    public static bool IsBeforeQuestEntry => _targetPartyIdx >= 0;

    protected override CardStatusType StatusType { get => _statusType; set => _statusType = value; }
    protected override string ReservesOnlyText => "沒有設定出擊隊伍。\n 無法只設定替補隊伍。";

    static ClientData.BattleType BattleType => DataManager.clientData.battleType;

    public override void OnPartyShown()
    {
        base.OnPartyShown();
        SetPartyCostInfo();
    }

    void SetPartyCostInfo()
    {
        // The total is worked out only when a party is shown, whereas the limit is read again each
        // frame.
        _totalPartyCost = _partyManager.GetTotalPartyCost(_curPartyIdx);
        costUpDispUpdate();
    }

    protected override void Open()
    {
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        // A target of 0 or more wins, so party 0 counts as one; otherwise the party saved for the
        // current battle type is opened.
        Begin(PartyManager.PartyType.Normal, IsBeforeQuestEntry ? _targetPartyIdx : SelectedPartyIndexManager.LoadSavedPartyIndex(BattleType), IsBeforeQuestEntry);
        if (!SequenceManager.IsTutorial())
            return;
        _partyTutorial.Object.Active = true;
        // The function is evaluated when the tutorial calls it, so it follows the party shown
        // then. With one reserve set it asks for index 1, the second reserve slot.
        _partyTutorial.Initialize(Object, _panelCardList, () => _panelPartyList.GetSubCardItem(_partyManager.GetSubMemberNum(_curPartyIdx)));
        _partyTutorial.StartTutorial();
    }

    protected override void OnFrame()
    {
        costUpDispUpdate();
        base.OnFrame();
    }

    protected override void OnListSwitched()
    {
        if (SequenceManager.IsTutorial())
            _partyTutorial.OnTapGUI();
    }

    protected override void StorePartyIndex()
    {
        // Stored in place of a party without main members: the vortex party for vortex battles,
        // the main party for all others.
        var standIn = BattleType == ClientData.BattleType.Uzu ? _partyManager.UzuPartyIdx : _partyManager.MainPartyIdx;
        SelectedPartyIndexManager.SavePartyIndex(BattleType, _partyManager.GetPartyMemberNum(_curPartyIdx) > 0 ? _curPartyIdx : standIn);
        // Used up, so the next visit opens the saved party again.
        _targetPartyIdx = -1;
    }

    protected override void Save(Action<DP_RESULT> answer)
    {
        var model = _partyManager;
        DataManager.accessor.setParties(result =>
        {
            // The player's data follows the model only once the save is OK, and before the answer
            // is passed on, because that answer leads to the scene change. "is var" only gives the
            // formation a name here.
            if (result == DP_RESULT.OK && model.GetFormation(model.MainPartyIdx) is var main)
                DataManager.user.player!.UpdatePartyInfo(main.mainForm, main.subForm, main.supMainForm, main.supSubForm, main.heroForm);
            answer(result);
        }, model.MainPartyIdx, model.UzuPartyIdx, LeaderOf(model.UzuPartyIdx), model.setForm, model.setLocked, model.setUnlocked, model.makeChangeWeaponForm(), isConquest: false);
    }

    protected override void ShowSaveError(DP_RESULT result, Action resume)
    {
        // A failed save in the tutorial shows no window and never calls resume; it ends at the
        // title.
        if (SequenceManager.IsTutorial())
            throw new ReturnToTitleException();
        SequenceManager.SetErrorWindow(_ =>
        {
            // Runs for each code once the window is closed. Only SubjugationOver goes on to leave
            // for the map.
            resume();
            if ((int)result != SubjugationOver)
                return;
            // Leaves directly instead of through ExitSeqParty, which would try to save the same
            // edits again.
            SequenceManager.ChangeSequence("Map");
            SeqMap.ClearMapStaticValues();
        }, (int)result switch
        {
            SupporterTooYoung or SupportersClosed => "隊伍的設定失敗。\n\n因為羈絆Ability功能沒有被開放\n羈絆Ability無法進行設定。\n請在功能開放後、再次進行設定。",
            NoMember => "隊伍設定失敗。\n\n隊員不能為空。\n請再次設定。",
            SubjugationOver => "隊伍設定失敗。\n\n因為討伐戰已經結束的關係\n無法進行討伐隊的設定。\n回到首頁。",
            SubjugationDuplicate => "隊伍設定失敗。\n\n因為同一角色被複數設定中\n無法進行討伐隊的設定。\n請再次進行設定。",
            var code => $"{WkitFontColorTag.red2}ネットワークエラー{WkitFontColorTag.end}\nパーティの設定に失敗しました。\n再度設定してください。\n(Err: {code})",
        }, "OK");
    }

    /// <summary>A boost of the limit may run out while the scene is open.</summary>
    void costUpDispUpdate()
    {
        _maxPartyCost = _partyManager.GetPartyMaxCost();
        _panelPartyList.CostView.Show(_totalPartyCost, _maxPartyCost);
        _panelCardList.SetCostInfo(_totalPartyCost, _maxPartyCost);
        // A total equal to the limit is still fine: 100 of 100 shows no warning, 101 does.
        _nullWarning.Active = _totalPartyCost > _maxPartyCost;
    }
}
