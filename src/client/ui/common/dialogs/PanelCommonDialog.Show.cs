/*
 * Records who gets the answer and then puts the window up: the message, scroll text and banner
 * methods call AnswerTo first and their Show method second. AnswerTo overwrites _callback,
 * _finishCallback, _target and _function together, and Answer and OnFinishTween read them later,
 * so a dialog that is shown again does not answer its former caller. The ASCT methods only pass
 * their arguments on to SetCommonDialog.
 */
namespace Veylorn;

// Each way to show the dialog: the answer goes to a callback, or as a message with the pressed button's text to an object.
public sealed partial class PanelCommonDialog
{
    /// <param name="closeAnywhere">A touch beside the window answers with its one button.</param>
    public void SetCommonDialog(
        Action<bool>? callback, TitleType titleType, string title, string? message, bool okButton, bool cancelButton, bool closeAnywhere = false)
    {
        // The null drops a finish callback left by an earlier showing, which would otherwise run
        // when this one closes.
        AnswerTo(callback, null);
        ShowMessage(titleType, title, message, okButton, cancelButton, closeAnywhere);
    }

    public void SetCommonDialog(
        SceneObject? targetObj, string function, TitleType titleType, string title, string? message, bool okButton, bool cancelButton, bool closeAnywhere = false)
    {
        // Answer sends the pressed button's current text to this function, so a text set with
        // SetOKButtonTxt or SetCancelButtonTxt is also what the receiver has to compare with.
        AnswerTo(targetObj, function, null);
        ShowMessage(titleType, title, message, okButton, cancelButton, closeAnywhere);
    }

    /// <summary>
    /// The type of the seventh argument picks the overload: a bool is closeAnywhere, a
    /// TextAlignment comes here, and a string is the caption of a picture title.
    /// </summary>
    public void SetCommonDialog(
        Action<bool>? callback, TitleType titleType, string title, string? message, bool okButton, bool cancelButton, TextAlignment alignment, bool closeAnywhere = false)
    {
        AnswerTo(callback, null);
        ShowMessage(titleType, title, message, okButton, cancelButton, closeAnywhere, alignment);
    }

    /// <param name="caption">The words on a picture title.</param>
    public void SetCommonDialog(
        Action<bool>? callback, TitleType titleType, string title, string? message, bool okButton, bool cancelButton, string caption, bool closeAnywhere = false)
    {
        AnswerTo(callback, null);
        ShowMessage(titleType, title, message, okButton, cancelButton, closeAnywhere, caption: caption);
    }

    /// <param name="finishCallback">Learns the last answer when the window has closed.</param>
    public void SetCommonDialog(
        Action<bool>? callback, Action<bool>? finishCallback, TitleType titleType, string title, string? message, bool okButton, bool cancelButton, bool closeAnywhere = false)
    {
        // Here the finish callback is replaced even when it is null. It runs after the closing
        // movement, later than the answer itself.
        AnswerTo(callback, finishCallback);
        ShowMessage(titleType, title, message, okButton, cancelButton, closeAnywhere);
    }

    public void SetASCTCommonDialog(
        SceneObject? targetObj, string function, TitleType titleType, string title, string? message, bool okButton, bool cancelButton, bool closeAnywhere = false) =>
        SetCommonDialog(targetObj, function, titleType, title, message, okButton, cancelButton, closeAnywhere);

    public void SetASCTCommonDialog(
        Action<bool>? callback, Action<bool>? finishCallback, TitleType titleType, string title, string? message, bool okButton, bool cancelButton, bool closeAnywhere = false) =>
        SetCommonDialog(callback, finishCallback, titleType, title, message, okButton, cancelButton, closeAnywhere);

    /// <summary>
    /// Ends in the overload without a finish callback, so one that was set before is cleared.
    /// </summary>
    public void SetASCTCommonDialog(
        Action<bool>? callback, TitleType titleType, string title, string? message, bool okButton, bool cancelButton, bool closeAnywhere = false) =>
        SetCommonDialog(callback, titleType, title, message, okButton, cancelButton, closeAnywhere);

    public void SetCommonDialogWithScrollText(
        SceneObject? targetObj, string function, TitleType titleType, string title, string message, float windowSize_x, float windowSize_y, bool okButton, bool cancelButton)
    {
        // Handing the field back in keeps the finish callback that is already set, unlike the
        // plain message methods, which clear or replace it.
        AnswerTo(targetObj, function, _finishCallback);
        // The casts cut off fractions: a width of 480.9 becomes 480.
        ShowScrollText(titleType, title, message, (int)windowSize_x, (int)windowSize_y, okButton, cancelButton);
    }

    public void SetCommonDialogWithScrollText(
        Action<bool>? callback, TitleType titleType, string title, string message, float windowSize_x, float windowSize_y, bool okButton, bool cancelButton)
    {
        AnswerTo(callback, _finishCallback);
        ShowScrollText(titleType, title, message, (int)windowSize_x, (int)windowSize_y, okButton, cancelButton);
    }

    public void SetCommonDialogWithBanner(
        SceneObject? targetObj, string function, TitleType titleType, string title, string? message, BannerItem bannerItem, bool okButton, bool cancelButton)
    {
        // An earlier finish callback stays in force here too, as with the scroll text.
        AnswerTo(targetObj, function, _finishCallback);
        ShowWithBanner(titleType, title, message, bannerItem, okButton, cancelButton);
    }

    public void SetCommonDialogWithBanner(
        Action<bool>? callback, TitleType titleType, string title, string? message, BannerItem bannerItem, bool okButton, bool cancelButton)
    {
        AnswerTo(callback, _finishCallback);
        ShowWithBanner(titleType, title, message, bannerItem, okButton, cancelButton);
    }

    /// <summary>
    /// Clearing the target and function leaves the callback as the only receiver of the answer.
    /// </summary>
    void AnswerTo(Action<bool>? callback, Action<bool>? finishCallback) =>
        (_callback, _finishCallback, _target, _function) = (callback, finishCallback, null, "");

    /// <summary>
    /// The counterpart: the callback is cleared so that only the object hears. With a null target
    /// or an empty function Answer sends nothing, though the dialog still counts as answered.
    /// </summary>
    void AnswerTo(SceneObject? target, string function, Action<bool>? finishCallback) =>
        (_callback, _finishCallback, _target, _function) = (null, finishCallback, target, function);
}
