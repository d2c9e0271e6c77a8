namespace Veylorn;

public sealed partial class PanelCommonDialog
{
    /// <summary>A dialog of its own that sounds its answer and is gone after it.</summary>
    /// <param name="cancel">Empty for a notice with one button.</param>
    public static PanelCommonDialog Ask(SceneObject parent, string message, Action<bool>? answer = null, string ok = "OK", string cancel = "",
        string title = "", string okSound = "SE_TOUCH", string cancelSound = "SE_TOUCH", bool isCaution = false)
    {
        var dialog = CreateCommonDialog(parent)!;
        dialog.SetCommonDialog(yes =>
        {
            SoundManager.GetSePlayer().PlaySE(yes ? okSound : cancelSound);
            dialog.Dismiss(destroy: true);
            answer?.Invoke(yes);
        }, isCaution ? TitleType.Prefab : title == "" ? TitleType.None : TitleType.TextOnly, isCaution ? CautionTitlePrefab : title, message,
            okButton: true, cancelButton: cancel != "");
        dialog.SetOKButtonTxt(ok);
        if (cancel != "")
            dialog.SetCancelButtonTxt(cancel);
        return dialog;
    }
}
