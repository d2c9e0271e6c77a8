namespace Veylorn;

public sealed partial class PanelCommonDialog
{
    /// <summary>A dialog of its own that sounds its answer and is gone after it.</summary>
    /// <param name="cancel">Empty for a notice with one button.</param>
    public static PanelCommonDialog Ask(SceneObject parent, string message, Action<bool>? answer = null, string ok = "OK", string cancel = "",
        string title = "", string okSound = "SE_TOUCH", string cancelSound = "SE_TOUCH", bool isCaution = false, bool closeAnywhere = false,
        TitleType titleType = TitleType.TextOnly)
    {
        var dialog = CreateCommonDialog(parent)!;
        dialog.SetCommonDialog(yes =>
        {
            Sfx.Play(yes ? okSound : cancelSound);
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
    public static PanelCommonDialog Caution(SceneObject parent, string message, Action<bool>? answer = null, string ok = "OK", string cancel = "") =>
        Ask(parent, message, answer, ok, cancel, cancelSound: "SE_CANCEL", isCaution: true);

    /// <summary>A question under a title on a plate, whose answers sound as a decision does.</summary>
    public static PanelCommonDialog Confirm(SceneObject parent, string title, string message, Action<bool> answer, string ok, string cancel = "") =>
        Ask(parent, message, answer, ok, cancel, title, "SE_FIX", "SE_CANCEL", titleType: TitleType.CommonBase);
}
