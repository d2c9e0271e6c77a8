namespace Veylorn;

public sealed partial class PanelCommonDialog
{
    /// <summary>A dialog of its own that sounds its answer and is gone after it.</summary>
    /// <param name="cancel">Empty for a notice with one button.</param>
    /// <param name="okSound">That of a decision for a question, of a touch for a notice, unless said otherwise; empty where what follows sounds.</param>
    public static PanelCommonDialog Ask(SceneObject parent, string message, Action<bool>? answer = null, string ok = "OK", string cancel = "",
        string title = "", string? okSound = null, string cancelSound = "SE_CANCEL", bool isCaution = false, bool closeAnywhere = false,
        TitleType titleType = TitleType.TextOnly)
    {
        var dialog = CreateCommonDialog(parent)!;
        dialog.SetCommonDialog(yes =>
        {
            if ((yes ? okSound ?? (cancel == "" ? "SE_TOUCH" : "SE_FIX") : cancelSound) is { Length: > 0 } sound)
                Sfx.Play(sound);
            dialog.Dismiss(destroy: true);
            answer?.Invoke(yes);
        }, isCaution ? TitleType.Prefab : title == "" ? TitleType.None : titleType, isCaution ? CautionTitlePrefab : title, message,
            okButton: true, cancelButton: cancel != "", closeAnywhere);
        dialog.SetOKButtonTxt(ok);
        if (cancel != "")
            dialog.SetCancelButtonTxt(cancel);
        return dialog;
    }

    /// <summary>The same under the picture title that warns.</summary>
    public static PanelCommonDialog Caution(SceneObject parent, string message, Action<bool>? answer = null, string ok = "OK", string cancel = "", string? okSound = null) =>
        Ask(parent, message, answer, ok, cancel, okSound: okSound, isCaution: true);

    /// <summary>A question under a title on a plate, whose answers sound as a decision does.</summary>
    public static PanelCommonDialog Confirm(SceneObject parent, string title, string message, Action<bool> answer, string ok, string cancel = "") =>
        Ask(parent, message, answer, ok, cancel, title, "SE_FIX", titleType: TitleType.CommonBase);
}
