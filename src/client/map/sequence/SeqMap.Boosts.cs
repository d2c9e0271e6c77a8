/*
 * Handles the boosts around a quest: strength items used from the helper selection, the fever
 * banner, and the icon and window of the experience campaign. UseStrengthItem sends the item
 * through Recover and, depending on the outcome, goes on to UseAP, shows a dialog or plays
 * ShowCoverFeverEffect, which resumes the launch itself. The icon and the window reach
 * CreateExpUpWindow and DissmissExpUpWindow by name through Send, so those names must match the
 * strings there, spelling included.
 */
namespace Veylorn;

// What makes a quest pay more for a while: the cover event's fever, strength items and the campaigns for experience.
public sealed partial class SeqMap
{
    const float MusicFade = 0.2f;

    bool _showCoverFeverEffect;
    PanelStrengthItemSelect? _panelStrengthSelect;
    ExpUpIcon? _expUpIcon;
    ExpUpWindow? _expUpWindow;

    /// <param name="next_quest">The interrupted launch goes on afterwards.</param>
    void ShowCoverFeverEffect(bool next_quest)
    {
        SoundManager.GetBgmPlayer().FadeOut(MusicFade, volume: 0.3f);
        Sfx.Play("SE_EVENT_OPEN");
        var before = _state;
        _state = MapSeqState.CoverFeverEffect;
        SetTouchBlock(true);
        var banner = Resources.Instantiate<PanelFeverEffect>(PanelFeverEffect.TemplatePath, _nullEventEffect)!;
        banner.Initialize(DataManager.cover.fever?.type ?? FeverType.None, DataManager.cover.feverText, () =>
        {
            ForgetFeverEffect();
            SetTouchBlock(false);
            // The former state returns before UseAP runs; the other way round it would overwrite a
            // state set by the launch.
            _state = before;
            if (next_quest)
                UseAP();
            SoundManager.GetBgmPlayer().FadeIn(MusicFade);
            ResetHelperSelectButtons();
        });
    }

    void ForgetFeverEffect()
    {
        _showCoverFeverEffect = false;
        DataManager.cover.clearFeverModeEffect();
    }

    void SelectStrengthItem()
    {
        if (!_panelStrengthSelect)
            _panelStrengthSelect = Create<PanelStrengthItemSelect>("Map/Panel_StrengthSelect", _nullCommonDialog);
        _panelStrengthSelect.Initialize(Object, PanelStrengthItemSelect.StrengthItemUseType.PartyCheck, 1);
        _panelStrengthSelect.BringIn();
    }

    void UseStrengthItemCancel() => ResetHelperSelectButtons();
    void SelectExpUpTarget(StrengthItem item) => HelperList?.SelectItemTarget(item);

    void UseStrengthItem(StrengthItem item) => UseStrengthItem(item.GetItemCode());

    void UseStrengthItem(int item_code)
    {
        var name = DataManager.item.GetName(item_code) is { Length: > 0 } known ? known : "道具";
        Recover(answer => DataManager.accessor.useItem(answer, item_code, DataManager.cover.feverMode != FeverType.None ? 1 : 0), Used, result => result switch
        {
            DP_RESULT.ERR_USER_FULL_STAMINA => new($"由於AP已經全部回復了，\n{name}將無法使用。", GoOn),
            DP_RESULT.ERR_ITEM_FEVER_FINISHED => new("由於FEVER TIME已經結束了，\n因此無法使用超體力果實。", CheckAgain),
            _ => new(name + "將無法使用。\n請重新選擇", CheckAgain),
        });

        // STAMINA_02 is the item that concerns the fever. With an effect waiting, the banner plays
        // and calls UseAP when it ends; without one, a dialog leads to GoOn. Other items go on at
        // once.
        void Used()
        {
            if (item_code != (int)ItemCode.STAMINA_02)
                GoOn();
            else if (DataManager.cover.hasFeverEffect())
                ShowCoverFeverEffect(next_quest: true);
            else
                CreateFeverTimeSupportDialog(GoOn);
        }

        void GoOn()
        {
            UseAP();
            ResetHelperSelectButtons();
        }

        // Nothing was recovered on this path, so the AP are checked against the quest's boosted
        // cost before they are spent, a check that GoOn leaves out. The helper buttons are reset
        // even when the AP do not suffice.
        void CheckAgain()
        {
            if (CheckAP(BoostedApOf(_selectedQuest)))
                UseAP();
            ResetHelperSelectButtons();
        }
    }

    void CreateFeverTimeSupportDialog(Action callback) => _commonDialog.Tell(
        DataManager.cover is { isPlayable: true, isMopUp: false } ? "FEVER TIME 延長了" : $"使用了超體力果實。\n{Red("由於活動時間已經結束了")}\n{Red("沒有發生FEVER TIME")}\n",
        callback);

    /// <summary>The icon stands on plain areas and towns for as long as the campaign runs.</summary>
    void UpdateExpUpIcon()
    {
        // The tutorial or the campaign's end removes the icon in any state. The condition below
        // reads as (AreaMap or SelectQuest) and no event town; where it fails, an existing icon is
        // left as it is.
        if (IsTutorial || ExpUpIcon.Bonus is null)
            Remove(ref _expUpIcon);
        else if (_state is MapSeqState.AreaMap or MapSeqState.SelectQuest && !IsEventTown)
            CreateExpUpIcon();
    }

    void CreateExpUpIcon()
    {
        // No icon is made during a fade-in; the field stays empty and a later call tries again. An
        // existing icon is just shown, which undoes the hiding by HideScreens.
        if (!_expUpIcon && SequenceManager.GetTransitionState() != (int)LoadingTransition.TransitionState.FadeIn)
            _expUpIcon = ExpUpIcon.Create(_nullExpUpInfo, Object);
        _expUpIcon?.ShowButton(true);
    }

    void CreateExpUpWindow()
    {
        if (!_expUpWindow)
            _expUpWindow = ExpUpWindow.Create(_nullExpUpDialog, Object, isFinish: false);
    }
    void DissmissExpUpWindow() => Remove(ref _expUpWindow);
}
