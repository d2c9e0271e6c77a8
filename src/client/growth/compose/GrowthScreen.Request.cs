/*
 * Carries a press of the button through to the server's answer. Execute accepts the press and
 * hands it to Check, where each screen picks Notify, Ask, Confirm or Request. Closing a notice, or
 * declining a question or the confirmation, leads to BackToTop. Request waits for the answer and
 * either leaves for the result scene or goes through ShowError, whose window also ends in
 * BackToTop.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// From the button to the result: notices, the confirmation, and the one request.
public abstract partial class GrowthScreen
{
    protected const string NoGoldText = $"{red}金幣不足，無法合成。{end}\n\n挑戰任務獲得金幣吧。\n";

    protected PanelArcanaCheckDialog? _checkDialog;

    Action? _onConfirmed;

    /// <summary>
    /// Gold equal to the cost is enough: with 5000 needed, 4999 is short and 5000 is not.
    /// </summary>
    protected bool IsGoldShort => _bottomInfo.PlayerMoney < _bottomInfo.NeedMoney;

    /// <summary>The button was pressed with a base and materials; this ends in a notice, a question or the request.</summary>
    protected abstract void Check(CardInfo card);

    /// <summary>Brings the confirmation's figures in line with the selection.</summary>
    protected virtual void UpdateCheckDialog(PanelArcanaCheckDialog dialog) => dialog.SetNeedMoney(_bottomInfo.NeedMoney);

    protected virtual string ErrorText(DP_RESULT result) => $"發生錯誤無法合成。\n(Err:{(int)result})";
    protected virtual bool KeepsSelectionOnError => false;

    protected void Execute()
    {
        // The state turns to ResCheck just below, so a second press finds it no longer Top and
        // does nothing.
        if (_state != DispState.Top || Selection.Count == 0 || BaseCard is not { idx: >= 0 } card)
            return;
        Sfx.Play("SE_FIX");
        _state = DispState.ResCheck;
        _bottomInfo.SetButtonEnable(false);
        Check(card);
    }

    protected virtual void BackToTop()
    {
        CloseCheckDialog();
        // Top has to be set before the redraw, because ShowCost enables the button only in that
        // state.
        _state = DispState.Top;
        RedrawTop(listUpdate: false);
    }

    protected virtual string NoticeSound => "SE_TOUCH";

    protected void Notify(string message, bool isCaution = true)
    {
        _state = DispState.Error;
        PanelCommonDialog.Ask(_nullCheckDialog, message, _ => BackToTop(), okSound: NoticeSound, isCaution: isCaution);
    }

    /// <summary>
    /// A yes leaves the state as it is, so onYes can open a second question or send the request.
    /// </summary>
    protected void Ask(string question, Action onYes, bool isCaution = true) =>
        PanelCommonDialog.Ask(_nullCheckDialog, question, yes => (yes ? onYes : BackToTop)(), "是", "否", isCaution: isCaution);

    /// <param name="open">Chooses the dialog's form.</param>
    protected void Confirm(Action<PanelArcanaCheckDialog> open, Action onConfirmed)
    {
        _checkDialog = Resources.Instantiate<PanelArcanaCheckDialog>("2D/Prefab/Common/Panel_ArcanaCheckDialog", _nullCheckDialog)!;
        _onConfirmed = onConfirmed;
        open(_checkDialog);
        // Comes after open, so that the figures are written to a dialog that already has its form.
        UpdateCheckDialog(_checkDialog);
    }

    protected void CloseCheckDialog()
    {
        // Does nothing without a dialog, which lets BackToTop call it after a plain notice too.
        _checkDialog?.Dismiss(destroy: true);
        _checkDialog = null;
    }

    /// <summary>Asks the server, and leaves for the result, which then comes back to <paramref name="scene"/>.</summary>
    protected void Request(Action<Action<DP_RESULT>> send, string scene, SeqComposeResult.ExecMode mode)
    {
        _state = DispState.Wait;
        SequenceManager.ShowProgressIcon(true);
        send(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            // The screen may be gone when the answer arrives; the progress icon is hidden before
            // this test so that it goes away in either case.
            if (!this)
                return;
            if (result != DP_RESULT.OK)
            {
                ShowError(result);
                return;
            }
            _panelArcanaBox.SaveScrollPosition();
            // The result scene gets its data through static members, so they are filled before the
            // scene changes.
            SeqComposeResult.SetResourceRarity(Selection);
            (SeqComposeResult.ReturnSeqName, SeqComposeResult.ComposeExecMode) = (scene, mode);
            ExitSeqCompose("ComposeResult", stopsMusic: true);
        });
    }

    void ShowError(DP_RESULT result)
    {
        if (SequenceManager.IsTutorial())
            throw new ReturnToTitleException();
        _state = DispState.Error;
        if (!KeepsSelectionOnError)
            _panelArcanaBox.SetArcanaList([]);
        _panelArcanaBox.CreateAllItemList();
        SequenceManager.SetErrorWindow(_ =>
        {
            if (!this)
                return;
            // BackToTop redraws without the list; the second redraw rebuilds it from the cards the
            // player has after the error.
            BackToTop();
            RedrawTop(listUpdate: true);
        }, ErrorText(result), "OK");
    }

    void OnOK_CheckDialog() => _onConfirmed?.Invoke();
    void OnCancel_CheckDialog() => BackToTop();

    void OnRemoveItem_CheckDialog(PanelArcanaCheckDialog dialog)
    {
        // The order matters: the box takes over the shortened selection, the redraw works out the
        // new cost from it, and the dialog then reads that cost from the bar.
        _panelArcanaBox.SetArcanaList(dialog.selectArcanaList);
        RedrawTop(listUpdate: false);
        UpdateCheckDialog(dialog);
    }
}
