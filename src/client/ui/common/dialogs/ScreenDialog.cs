namespace Veylorn;

/// <summary>A screen's one common dialog, to be filled again and again. It closes itself on an answer, and a panel that is gone hears nothing.</summary>
sealed class ScreenDialog(Component owner)
{
    public const string HolderName = "Null_CommonDialog";

    PanelCommonDialog? _dialog;

    /// <summary>Where it is made; the scene's holder of dialogs unless set.</summary>
    public SceneObject Holder { get => field ? field : field = World.Find(HolderName) ?? owner.Object; set; }

    public bool IsOpen => _dialog;

    /// <summary>The open dialog, or a new one to be filled.</summary>
    public PanelCommonDialog? Create()
    {
        if (_dialog)
            return _dialog;
        _dialog = PanelCommonDialog.CreateCommonDialog(Holder);
        _dialog?.Object.Name = "Panel_Common";
        return _dialog;
    }

    public void Dismiss(string sound = "")
    {
        if (sound.Length > 0)
            Sfx.Play(sound);
        _dialog?.Dismiss(true);
        _dialog = null;
    }

    /// <summary>A message with OK and nothing else.</summary>
    /// <param name="titlePrefab">One of the dialog's picture titles.</param>
    /// <param name="gone">Called when it has left the screen.</param>
    public void Tell(string message, Action? read = null, string titlePrefab = "", string sound = "SE_TOUCH", Action? gone = null) =>
        Show(message, titlePrefab, "OK", null, _ => read?.Invoke(), (sound, sound), gone);

    public void Ask(string message, string ok, string cancel, Action<bool> answered, string okSound = "SE_FIX", string cancelSound = "SE_CANCEL") =>
        Show(message, "", ok, cancel, answered, (okSound, cancelSound), null);

    /// <summary>Under a title on a plate, unless that is empty.</summary>
    /// <param name="cancel">None for a single button.</param>
    public void Confirm(string title, string message, string ok, string? cancel = null, Action<bool>? answered = null,
        string okSound = "SE_FIX", string cancelSound = "SE_CANCEL") =>
        Show(message, title, ok, cancel, yes => answered?.Invoke(yes), (okSound, cancelSound), null, PanelCommonDialog.TitleType.CommonBase);

    void Show(string message, string titlePrefab, string ok, string? cancel, Action<bool> answered, (string Ok, string Cancel) sounds, Action? gone,
        PanelCommonDialog.TitleType titleType = PanelCommonDialog.TitleType.Prefab)
    {
        if (Create() is not { } dialog)
            return;
        var title = titlePrefab.Length > 0 ? titleType : PanelCommonDialog.TitleType.None;
        dialog.SetCommonDialog(Answer, _ => gone?.Invoke(), title, titlePrefab, message, okButton: true, cancelButton: cancel is not null);
        dialog.SetOKButtonTxt(ok);
        if (cancel is not null)
            dialog.SetCancelButtonTxt(cancel);

        void Answer(bool yes)
        {
            if (owner.IsDestroyedWithAssert())
                return;
            Dismiss(yes ? sounds.Ok : sounds.Cancel);
            answered(yes);
        }
    }
}
