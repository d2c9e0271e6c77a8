/*
 * Runs the party check after a helper is chosen and writes the decision to DataManager.battle.
 * InitPartySelect makes the check panel; its decision reaches Decide, directly or after the
 * conquest notice, while cancelling leads back through Initialize to the helper list. The state
 * stays at Decide for the owner to see, and resetButtons takes it back if the launch is given up.
 * The static _isHelperSelected is cleared on both ways out, or the next Initialize would skip the
 * helper list.
 */
namespace Veylorn;

// The second step: the party check, and what its confirmation records for the entry.
public sealed partial class PanelHelperSelect
{
    const string ConquestTipsPrefsName = "ConquestPartyCheckFirstIn", ConquestBattlePrefsName = "ConquestBattleFirstStart";
    const int ConquestTipsRead = 3, ConquestBattleRead = 2;

    PanelPartyCheck? _panelPartyCheck;

    public void OnTouchParty() => _panelPartyCheck?.OnClickParty();
    public void setCostWarning(bool show) => _panelPartyCheck?.SetCostWarning(show);
    public void SelectItemTarget(StrengthItem item) => _panelPartyCheck?.SelectItemTarget(item);
    public void SetFingerTapEnable(bool enable) => _panelPartyCheck?.SetFingerTapEnable(enable);
    public int[]? GetCurrentPartyBattleCharaIds() => _panelPartyCheck?.GetCurrentPartyBattleCharaIds();
    public int[]? GetHelperCharaIds() => _panelPartyCheck?.GetCurrentHelperCharaIds();

    /// <summary>The launch was given up: the player may decide again, or visit the party's screen with the same helper.</summary>
    public void resetButtons()
    {
        if (!_panelPartyCheck)
            return;
        // Decide has cleared _isHelperSelected, so it is set again here together with the state.
        _panelPartyCheck.resetButtons();
        (_state, _isHelperSelected) = (eHelperSelectState.CheckParty, true);
    }

    public void DismissPartyCheck()
    {
        _panelPartyCheck?.Dismiss();
        _panelPartyCheck = null;
    }

    public void ShowConquestFirstBattle(int partyIdx)
    {
        // Recorded before the notice is shown; the answer, whatever it is, leads to Decide.
        LocalSettings.Set(ConquestBattlePrefsName, ConquestBattleRead);
        PanelCommonDialog.Ask(Object, "討伐戰的戰鬥有限制時間。\n在限制時間內儘可能進行WAVE吧！", _ => Decide(partyIdx), title: "討伐戰的戰鬥");
    }

    void InitPartySelect(FixedHelperData? guest)
    {
        _state = eHelperSelectState.CheckParty;
        _parent.ShowStep("隊伍確認", canSort: false, isPartyCheck: true);
        _panelPartyCheck = Resources.Instantiate<PanelPartyCheck>(PanelPartyCheck.TemplatePath, Object)!;
        _panelPartyCheck.Initialize(Object, _selection, guest);
        _panelPartyCheck.BringIn();
        // The tips belong to conquest alone. Their value is stored before the dialog opens, so
        // later checks return here.
        if (!_isConquest || LocalSettings.GetInt(ConquestTipsPrefsName) == ConquestTipsRead)
            return;
        LocalSettings.Set(ConquestTipsPrefsName, ConquestTipsRead);
        PanelCommonDialog.Ask(Object, "討伐戰是以専用的隊伍對敵方據點進行攻擊。\n請從「討伐隊編成」選單進行隊伍組隊。\n"
            + SeqMap.Red("※複数の敵拠点に同じキャラを出撃させることはできません。\n　うまくパーティを分けて編成しましょう！"), title: "Tips：討伐戰隊伍");
    }

    void OnClickPartyDecide(int partyIdx)
    {
        // Decide changes the state, so a second tap is ignored.
        if (_state != eHelperSelectState.CheckParty)
            return;
        Sfx.Play(_isConquest && DataManager.conquest.fullAttack == 1 ? "SE_FIX_SPECIAL" : "SE_FIX");
        // The story has something new to tell while its pick-up character's reward is not yet taken.
        var mustRead = _selection.Quest is { pickup_character: > 0 } quest && !quest.IsPickupReward()
            && DataManager.user.player?.GetPartyCharaID(partyIdx)?.Contains(quest.pickup_character) == true;
        // A story that must be read overrides the skip setting of the panel.
        DataManager.battle.isDramaSkip = !mustRead && _panelPartyCheck!.IsDramaSkip();
        Decide(partyIdx);
    }

    void Decide(int partyIdx)
    {
        var battle = DataManager.battle;
        (_state, battle.partyIdx, _isHelperSelected) = (eHelperSelectState.Decide, partyIdx, false);
        // With a guest selectedHelper is null: -1 is passed on, and the stored sort order stays as
        // it was.
        battle.useHelper(battle.selectedHelper?.uid ?? -1);
        if (battle.selectedHelper is not null)
            LocalSettings.Set(SortTypePrefsName, (int)_sortType);
    }

    void OnClickPartyCancel()
    {
        if (_state != eHelperSelectState.CheckParty)
            return;
        // The helper flag must be cleared before Initialize, which would otherwise open the party
        // check again. BringIn then slides the list back in.
        DismissPartyCheck();
        (DataManager.battle.selectedHelper, _isHelperSelected) = (null, false);
        Initialize(_parent, _selection, _honorInfoMode);
        BringIn();
    }

    void OnClickUseItem()
    {
        if (_state == eHelperSelectState.CheckParty)
            _parent.SelectStrengthItem();
    }

    void SetPartyButtonsEnable(bool enable) => _parent.SetPartyButtonsEnable(enable);
    void SetBackEnable(bool enable) => _parent.SetBackEnable(enable);
}
