namespace Veylorn;

/// <summary>The notices and questions of the party screens: a common dialog that is gone with its answer.</summary>
static class PartyMessage
{
    /// <param name="cancel">Null for a notice.</param>
    public static void Show(SceneObject parent, string message, Action<bool> answer, string ok = "OK", string? cancel = null)
    {
        var dialog = PanelCommonDialog.CreateCommonDialog(parent)!;
        dialog.SetOKButtonTxt(ok);
        dialog.SetCancelButtonTxt(cancel ?? "");
        dialog.SetCommonDialog(yes =>
        {
            dialog.Dismiss(destroy: true);
            if (parent)
                answer(yes);
        }, PanelCommonDialog.TitleType.None, "", message, okButton: true, cancelButton: cancel is not null);
    }

    /// <summary>Asks yes or no, with their sounds.</summary>
    public static void Ask(SceneObject parent, string question, Action onYes) => Show(parent, question, yes =>
    {
        Sfx.Play(yes ? "SE_FIX" : "SE_CANCEL");
        if (yes)
            onYes();
    }, "是", "否");
}
