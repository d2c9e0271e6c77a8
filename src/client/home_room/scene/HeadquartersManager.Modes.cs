/*
 * Switches the room between its modes and keeps residents, panels, furnishing tools and talks in
 * step with the current one. ChangeMode is the way in: it settles the new mode, undoes the old one
 * in Leave, sets up the new one in Enter and then tells the main panel and the residents. Going
 * between Normal and Interior passes through a waiting mode, whose coroutine darkens the screen,
 * swaps things unseen and calls ChangeMode again to arrive. The touch block doubles as the curtain
 * for these fades.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// What the player is doing in the room, and the way from one mode to the next.
public sealed partial class HeadquartersManager
{
    public enum ModeHeadquarters : sbyte
    {
        None = -1, Normal, Interior, Shop, PossessionList, Ornamental, DailyItem, End, InteriorWait, NormalWait, RoomSelect, WaitMoveRoom, CharaSelect,
        CallAPI, RoomRename, InteriorAllCleanupSelect,
    }

    const float ModeFadeSeconds = 0.2f;

    [Ui] Sprite _touchBlock;

    ModeHeadquarters _nowMode = ModeHeadquarters.None;

    public ModeHeadquarters GetNowModeHeadquarters() => _nowMode;
    public bool IsDisplayWindow() => _mainPanel?.IsDisplayWindow() ?? false;
    /// <summary>
    /// The alternatives belong to one pattern, so an open window rules out Normal, Interior and
    /// Ornamental alike.
    /// </summary>
    public bool IsCameraOperationMode() => !IsDisplayWindow() && _nowMode is ModeHeadquarters.Normal or ModeHeadquarters.Interior or ModeHeadquarters.Ornamental;
    public void FinishHeadquarters() => SeqHeadquarters.Instance!.ExecEnd();
    public void EnableTouchBlock(bool flag) => _touchBlock.Object.Active = flag;
    public void EnableChara2D(bool flag) => _nullChara2D.Active = flag;
    public void ForceExitTalk2() => Charas.ForceExitTalk2();

    /// <summary>Between the room and its furnishing the screen goes dark; the mode is then a waiting one until it is light again.</summary>
    public void ChangeMode(ModeHeadquarters mode)
    {
        if (mode == _nowMode)
            return;
        var old = _nowMode;
        // Normal to Interior yields InteriorWait. When the coroutine later asks for Interior, the
        // old mode is InteriorWait, so the last arm applies and Interior is really entered. A
        // return from Shop to Interior takes that arm too and needs no fade.
        _nowMode = (old, mode) switch
        {
            (ModeHeadquarters.Normal, ModeHeadquarters.Interior) => ModeHeadquarters.InteriorWait,
            (ModeHeadquarters.Interior, ModeHeadquarters.Normal) => ModeHeadquarters.NormalWait,
            _ => mode,
        };
        Leave(old);
        Enter(_nowMode, old);
        _mainPanel?.ChangeMode(_nowMode, old);
        // InteriorWait is absent and NormalWait is listed because the change has to happen in the
        // dark: residents stay enabled until the curtain has closed on the way in, and stay
        // disabled until it has closed on the way back. EnableChara2D below follows the same
        // split.
        _charaManager?.SetEnebleChara(_nowMode is not (ModeHeadquarters.Interior or ModeHeadquarters.NormalWait or ModeHeadquarters.Shop
            or ModeHeadquarters.PossessionList or ModeHeadquarters.End or ModeHeadquarters.InteriorAllCleanupSelect));
        EnableChara2D(_nowMode is ModeHeadquarters.None or ModeHeadquarters.Normal or ModeHeadquarters.InteriorWait or ModeHeadquarters.RoomRename);
    }

    public IEnumerator HeadquartersFadeOutRoutine(float seconds)
    {
        // The sprite must be active before the fade, as it both blocks touches and darkens the
        // room; the fade-in therefore switches it off last.
        EnableTouchBlock(true);
        yield return FadeCurtain(1, seconds);
    }

    public IEnumerator HeadquartersFadeInRoutine(float seconds)
    {
        yield return FadeCurtain(0, seconds);
        EnableTouchBlock(false);
    }

    /// <summary>
    /// Runs from the present alpha, so a fade may start half-way. With 0.2 seconds and a frame of
    /// 0.05, a fade from 0 to 1 first sets 0.25; Math.Min keeps a long last frame from
    /// overshooting. Zero seconds skip the loop and leave the alpha as it is.
    /// </summary>
    IEnumerator FadeCurtain(float target, float seconds)
    {
        var start = _touchBlock.Alpha;
        for (var timer = 0f; timer < seconds;)
        {
            yield return null;
            timer += Time.Delta;
            _touchBlock.Alpha = float.Lerp(start, target, Math.Min(timer / seconds, 1));
        }
    }

    void Leave(ModeHeadquarters mode)
    {
        switch (mode)
        {
            case ModeHeadquarters.Interior: _interiorEditManager.SetEnable(false); break;
            case ModeHeadquarters.DailyItem: EnableMainPanelAllButton(true); break;
            case ModeHeadquarters.RoomSelect: Charas.FlagTalkProhibitionPeriod = false; break;
            case ModeHeadquarters.WaitMoveRoom: MainPanel.DestroyMoveRoomEffect(); break;
            case ModeHeadquarters.InteriorAllCleanupSelect: _nullPanel2D.Active = true; break;
        }
    }

    void Enter(ModeHeadquarters mode, ModeHeadquarters old)
    {
        switch (mode)
        {
            case ModeHeadquarters.Normal:
                // Just the first entry needs this; on the way back from Interior,
                // ToNormalModeChangeRoutine enables the gimmicks while the screen is dark.
                if (old == ModeHeadquarters.None)
                    _interiorGimmickManager.EnableGimmickMode();
                ShowDailyItem();
                break;
            case ModeHeadquarters.NormalWait:
                Charas.ResetCharaPositionInInterior();
                StartRoutine(ToNormalModeChangeRoutine());
                break;
            case ModeHeadquarters.InteriorWait:
                HideDailyItem();
                StartRoutine(ToInteriorModeChangeRoutine());
                break;
            case ModeHeadquarters.Interior:
                // Reached after the fade, but also straight from Shop or the cleanup question.
                // Leave has switched editing off in the meantime, so it is switched on again here.
                Calm();
                _interiorEditManager.SetEnable(true);
                break;
            case ModeHeadquarters.Shop or ModeHeadquarters.PossessionList:
                _nullShop2D.Active = true;
                _panelInteriorWindow?.BringIn(mode, doTweenAnimation: true);
                break;
            case ModeHeadquarters.Ornamental:
                HideDailyItem();
                break;
            case ModeHeadquarters.DailyItem:
                EndTalks();
                EnableMainPanelAllButton(false);
                break;
            case ModeHeadquarters.End:
                HideDailyItem();
                FinishHeadquarters();
                break;
            case ModeHeadquarters.RoomSelect:
                Calm();
                Charas.FlagTalkProhibitionPeriod = true;
                break;
            case ModeHeadquarters.CharaSelect:
                Calm();
                break;
            case ModeHeadquarters.WaitMoveRoom:
                Calm();
                MainPanel.CreateMoveRoomEffect();
                break;
            case ModeHeadquarters.InteriorAllCleanupSelect:
                HideDailyItem();
                StartRoutine(InteriorAllCleanupSelectRoutine());
                // Leave switches this root on again when the question's mode ends, whichever
                // answer was given.
                _nullPanel2D.Active = false;
                break;
        }
    }

    void EndTalks()
    {
        Charas.ForceExitTalk2();
        Charas.EndTalk1CharasImmediate();
    }

    /// <summary>Nothing talks, calls or follows anybody.</summary>
    void Calm()
    {
        EndTalks();
        HideDailyItem();
        _cameraCtrl!.StopCharaCamera();
    }

    void ShowDailyItem()
    {
        _nullPanel2D.Active = true;
        // The balloon belongs to the main room; in a custom room the call below switches it off
        // instead.
        if (_interiorManager.IsMainRoom)
            _interiorManager.DispBalloonDailyItem();
        _interiorManager.EnableBalloonDailyItem(_interiorManager.IsMainRoom);
    }

    void HideDailyItem() => _interiorManager.EnableBalloonDailyItem(false);

    /// <summary>
    /// Residents are stopped and the panel blocked while the room is still visible; gimmicks,
    /// editing and the residents' display change between the two fades. ChangeMode comes last, so
    /// the mode stays InteriorWait until it is light.
    /// </summary>
    IEnumerator ToInteriorModeChangeRoutine()
    {
        Charas.SetActiveCharas(false);
        EnableMainPanelTouchBlock(true);
        yield return HeadquartersFadeOutRoutine(ModeFadeSeconds);
        _interiorGimmickManager.DisableGimmickMode();
        Calm();
        _interiorEditManager.SetEnable(true);
        Charas.SetEnebleChara(false);
        EnableChara2D(false);
        yield return HeadquartersFadeInRoutine(ModeFadeSeconds);
        EnableMainPanelTouchBlock(false);
        ChangeMode(ModeHeadquarters.Interior);
    }

    IEnumerator ToNormalModeChangeRoutine()
    {
        EnableMainPanelTouchBlock(true);
        yield return HeadquartersFadeOutRoutine(ModeFadeSeconds);
        ShowDailyItem();
        _interiorGimmickManager.EnableGimmickMode();
        // Residents are enabled first and set going afterwards, both before the curtain opens.
        Charas.SetEnebleChara(true);
        EnableChara2D(true);
        Charas.SetActiveCharas(true);
        yield return HeadquartersFadeInRoutine(ModeFadeSeconds);

        // Many close the game without ever leaving the room.
        yield return SeqHeadquarters.InteriorDataSave();
        // The panel's block outlasts the curtain's and ends after the save, just before the mode
        // becomes Normal.
        EnableMainPanelTouchBlock(false);
        ChangeMode(ModeHeadquarters.Normal);
    }

    IEnumerator InteriorAllCleanupSelectRoutine()
    {
        EnableMainPanelTouchBlock(true);
        // Null means no answer yet, which the wait below relies on; false is a refusal and true a
        // confirmed cleanup.
        bool? cleansUp = null;
        var question = $"{red}{_interiorManager.GetRoomName()}{end}設置成功\n{red}收起所有{end}室內裝飾品。\n{red}無法恢復原狀，{end}確定要這麼做嗎？";
        var dialog = ConfirmationDialog.Create(_nullCommonDialog2D, Object)!;
        dialog.BringIn("CAUTION!", question, (ok, isChecked) =>
        {
            // OK alone is not enough: the button starts disabled, the dialog is handed
            // EnableOKButton to switch it, and the tick is checked once more here.
            cleansUp = ok && isChecked;
            dialog.Dismiss(destroy: true);
        }, dialog.EnableOKButton, okEnable: true, cancelEnable: true, outsideEnable: false, isCheck: false);
        dialog.SetOutsideTapCallOk(false);
        dialog.EnableOKButton(false);
        dialog.SetCheckMessage("已確認執行。");
        dialog.SetOkButtonLabel("收拾");
        dialog.SetCancelButtonLabel("取消");
        dialog.WindowAdjust();
        yield return Wait.For(() => cleansUp is not null);

        if (cleansUp == true)
        {
            yield return HeadquartersFadeOutRoutine(ModeFadeSeconds);
            _interiorManager.AllDeleteInteriorRoom(true);
            yield return HeadquartersFadeInRoutine(ModeFadeSeconds);
            yield return Until(done => Tell("室內裝飾品已收拾完成。\n※牆壁及地板的樣式將保持原狀。", done));
        }
        EnableMainPanelTouchBlock(false);
        // Runs after a refusal as well. Since the old mode is not Normal, this goes to Interior
        // directly and lets Leave bring the panel back.
        ChangeMode(ModeHeadquarters.Interior);
    }
}
