/*
 * Asks whether to skip floors and reports through two callbacks: one at the moment of choice, the
 * other when the closing tween ends. Initialize must set both before BringIn.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Says how far a skip goes, and asks. After a yes it stays until the server has answered.</summary>
public sealed class TowerSkipWindow : TowerWindow
{
    public enum Result { None, Skip, Cancel }

    [Ui] Label _description, _annotation, _attention;

    Action<Result> _tapCallback, _closeCallback;
    Result _result;

    public void Initialize(Action<Result> tapCallback, Action<Result> closeCallback) => (_tapCallback, _closeCallback) = (tapCallback, closeCallback);

    /// <param name="clearedFloorIndex">The floor reached in the last season.</param>
    /// <param name="nextFloorIndex">The first floor that can't be skipped.</param>
    public void BringIn(int clearedFloorIndex, int nextFloorIndex, bool isChallenging, bool isCleared)
    {
        // With nextFloorIndex 10, a clearedFloorIndex of 8 skips through 8 and starts at 9. An
        // index of 12 is held to 10, starts at 11 and shows the limit note.
        var skipped = isCleared ? nextFloorIndex : Math.Min(clearedFloorIndex, nextFloorIndex);
        _description.Text = (isCleared ? "因已完成本季最終階的制霸、\n" : $"因上季成功制霸至{clearedFloorIndex + 1}階、\n")
            + $"{skipped}階為止將進行SKIP，並由{green3}{skipped + 1}階開始挑戰。{end}\n要進行SKIP嗎？";
        (_annotation.Text, _annotation.Object.Active) = ($"※本季的SKIP上限為{nextFloorIndex}階為止。", nextFloorIndex < clearedFloorIndex);
        _attention.Text = "※已獲得所有報酬。\n※道具將透過禮物箱進行發送。\n" + (isChallenging ? "" : $"※{daTower.TowerTicketName}使用1次便會進入「挑戰持續中」。");
        BringIn();
    }

    public void ForceClose()
    {
        // The close callback gets Cancel here even after a Skip, so the tap callback is the one
        // that tells the choice.
        _result = Result.Cancel;
        Dismiss(destroy: true);
    }

    void OnTapSkip()
    {
        if (_isDecided)
            return;
        // Also locks the cancel button and the back key, since Close returns early from now on.
        _isDecided = true;
        Sfx.Play("SE_FIX");
        _tapCallback(_result = Result.Skip);
    }

    protected override void Leave()
    {
        _tapCallback(Result.Cancel);
        ForceClose();
    }

    protected override void TweenFinishClose()
    {
        _closeCallback(_result);
        base.TweenFinishClose();
    }
}
