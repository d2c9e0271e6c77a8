/*
 * Asks through two dialogs whether the player goes on with unset runes, and tells the caller by
 * one bool. Yes to the first question reports true; no leads to the second, where no returns to
 * the first and yes has DataManager reset the runes. False is reported only once that reset has
 * succeeded, while a failed one shows its error and begins again at the first question.
 */
namespace Veylorn;

/// <summary>Runes of an interrupted draw still wait to be set. The player goes on with them, or gives them up.</summary>
public sealed class SeqRestoreSetRune : Component
{
    SceneObject _nullDialog;
    Action<bool>? _callback;

    /// <param name="callback">Learns whether the player goes on setting runes.</param>
    public void StartSeq(SceneObject nullDialog, Action<bool> callback)
    {
        (_nullDialog, _callback) = (nullDialog, callback);
        CheckJumpRuneSet();
    }

    void CheckJumpRuneSet() => Ask(PanelCommonDialog.TitleType.CommonBase, "確認", "發現在設置刻印時中斷的資料。\n要繼續進行設置嗎？", yes =>
    {
        if (yes)
            _callback?.Invoke(true);
        else
            CheckReset();
    });

    void CheckReset() => Ask(PanelCommonDialog.TitleType.Prefab, PanelCommonDialog.CautionTitlePrefab, "未設置的刻印將遭到廢棄。\n真的可以嗎？", yes =>
    {
        if (!yes)
        {
            CheckJumpRuneSet();
            return;
        }
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.ExecResetRuneSet(OnReset);
    });

    void OnReset(DP_RESULT result)
    {
        SequenceManager.ShowProgressIcon(false);
        if (result == DP_RESULT.OK)
            _callback?.Invoke(false);
        else
            SequenceManager.SetErrorWindow(_ => CheckJumpRuneSet(), $"發生錯誤。\n(Err:{(int)result})", "OK");
    }

    void Ask(PanelCommonDialog.TitleType titleType, string title, string message, Action<bool> answer)
    {
        if (PanelCommonDialog.CreateCommonDialog(_nullDialog) is not { } dialog)
            return;
        dialog.SetCommonDialog(yes =>
        {
            // The dialog may be answered after this component has gone; nothing may then be asked
            // or reported.
            if (IsDestroyed)
                return;
            Sfx.Play(yes ? "SE_FIX" : "SE_CANCEL");
            // Dismissed first, since the answer may at once open the next question under the same
            // parent.
            dialog.Dismiss(true);
            answer(yes);
        }, titleType, title, message, okButton: true, cancelButton: true, closeAnywhere: false);
        dialog.SetOKButtonTxt("是");
        dialog.SetCancelButtonTxt("否");
    }
}
